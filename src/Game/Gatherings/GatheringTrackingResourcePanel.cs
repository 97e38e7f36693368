using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Gatherings;

/// <summary>How much the player has of what an event is about. The colour tells whether that is little or more than he can keep.</summary>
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
        lbCount.Color = owned < StaticData.S.Settings.MagicCrystalsMinAmount ? UIGlobals.S.fewMagicCrystalsColor
            : StaticData.S.Resources.TryGetValue(resource, out var data) && owned > data.MaxAmount ? UIGlobals.S.manyMagicCrystalsColor
            : UIGlobals.S.regularMagicCrystalsColor;
    }

    public void OnResourcesClick()
    {
        if (trackingResourceType is { } type)
            DialogOverlay.S.ShowModalDialogAsync(type, LocKeys.ui_btClose).RunInParrallel(configureAwait: true);
    }
}
