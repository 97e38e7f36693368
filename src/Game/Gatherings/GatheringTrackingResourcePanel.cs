using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Gatherings;

/// <summary>How much the player has of what an event is about. The colour tells whether that is little energy, or more than he can keep.</summary>
public sealed class GatheringTrackingResourcePanel : Component
{
    private readonly Image typeIcon;
    private readonly Text lbCount;

    [NotCopied]
    private ResourceType? trackingResourceType;

    /// <param name="type">None hides the panel.</param>
    public void SetState(ResourceType? type)
    {
        trackingResourceType = type;
        Owner.SetActive(type != null);
        if (type is not { } resource)
            return;
        int owned = ClientProfile.S.GetResource(resource);
        typeIcon.Src = GlobalSettings.S.LoadParameters(resource)?.effectIcon;
        lbCount.Value = $"{owned}";
        var data = StaticData.S.Resources.GetValueOrDefault(resource);
        lbCount.Color = data is { Restorable: true } && owned < StaticData.S.Settings.MagicCrystalsMinAmount ? UIGlobals.S.fewMagicCrystalsColor
            : data is { MaxAmount: >= 1 } && owned > data.MaxAmount ? UIGlobals.S.manyMagicCrystalsColor
            : UIGlobals.S.regularMagicCrystalsColor;
    }

    public void OnResourcesClick()
    {
        if (trackingResourceType is { } type)
            DialogOverlay.S.ShowModalDialogAsync(type, LocKeys.ui_btClose).RunInParrallel(configureAwait: true);
    }
}
