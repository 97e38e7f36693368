using OrvikClient.Data;
using OrvikClient.Shop;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Gatherings;

/// <summary>What a stage asks for, and how much of it is there.</summary>
public sealed class GatheringResourcesPanel : Component
{
    private readonly Text lbDesc;
    private readonly Text lbResCount;
    private readonly Bar barCounter;
    private readonly Image imgChest;
    private readonly Image imgResource;

    [NotCopied]
    private RewardData[] rewards = [];

    [NotCopied]
    private ResourceType? resource;

    public void OnResourceClick()
    {
        if (resource is { } type)
            DialogOverlay.S.ShowModalDialogAsync(type, LocKeys.ui_btClose).RunInParrallel(configureAwait: true);
    }

    public void OnChestClick()
    {
        if (rewards is [{ HasMultipleItems: false } only])
            UIGlobals.S.ShowInfo(only.Type, only.DataRef);
        else if (rewards.Length > 0)
            WindowManager.S.PushWindowOnce<ChestInfoWindow>(new ChestInfoWindow.WindowArgs
            {
                Rewards = rewards,
                Title = Localizer.Get(LocKeys.treasureText),
                Info = Localizer.Get(LocKeys.possibleRewards),
            });
    }

    public void SetState(GatheringEventData data, GatheringEventSlotData stage, GatheringProgress progress)
    {
        rewards = stage.Rewards?.ItemsList ?? [];
        resource = progress.Resource;
        var looks = GlobalSettings.S.Events[data];
        imgChest.Src = looks?.chestIcon;
        imgResource.Src = resource is { } type ? GlobalSettings.S.LoadParameters(type)?.effectIcon : progress.Share >= 1 ? looks?.readyIcon : looks?.inProgressIcon;
        lbDesc.Value = data.IsCooperativeEvent && progress.Share >= 1 ? data.LocDescriptionSlot2Short : data.LocDescriptionSlot1Short;
        lbResCount.Value = progress.Text;
        barCounter.Value = progress.Share;
    }
}
