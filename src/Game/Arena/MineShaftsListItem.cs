using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Arena;

/// <summary>A mine shaft of the player's with what it has found by now, or a place for one.</summary>
public sealed class MineShaftsListItem : ScrollableItem
{
    private readonly Text lbTitle;
    private readonly RawImage banner;
    private readonly SceneObject pNoData;
    private readonly SceneObject pActiveMine;
    private readonly SceneObject pWorkingMine;
    private readonly Image resourceIcon;
    private readonly Image resourceIcon2;
    private readonly Text lbActiveStateAvailableResourcesAmount;
    private readonly Text lbActiveStateRemainingResourcesAmount;
    private readonly Text lbActiveStateTimer;
    private readonly Bar activeStateTimerSlider;
    private readonly UIButtonWithText btCollectResources;
    private readonly Color noDataTitleColor;

    [NotCopied]
    private readonly OneAtATime collecting = new();

    [NotCopied]
    private MapCapturedMineShaftState? mineShaftState;

    [NotCopied]
    public ScrollView? ScrollRect { private get; set; }

    protected override ScrollView? MyScrollRect => ScrollRect;

    /// <param name="state">None for a free place.</param>
    public void UpdateState(MapCapturedMineShaftState? state)
    {
        mineShaftState = state;
        var data = state == null ? null : StaticData.S.MineShafts.GetValueOrDefault(state.DataRef);
        pNoData.SetActive(data == null);
        pActiveMine.SetActive(data != null);
        if (data != null)
            ShowWork(state!, data);
        else
            (lbTitle.Value, lbTitle.Color) = (Localizer.Get(LocKeys.MineShaftsWindowFreeSpace), noDataTitleColor);
    }

    public void OnCollectResourcesButtonClick() => collecting.RunAsync(CollectResourcesAsync).RunInParrallel(configureAwait: true);

    protected override void OnClick(PointerData data) => OnCollectResourcesButtonClick();

    private void ShowWork(MapCapturedMineShaftState state, MineShaftData data)
    {
        var looks = GlobalSettings.S.LoadMineShaftParams(data.PrefabName);
        (lbTitle.Value, lbTitle.Color) = (data.LocName, looks?.titleColor ?? Color.White);
        banner.Texture = looks?.bannerImage is { } name ? Engine.Resources.Load<Texture>(name) : null;
        resourceIcon.Src = resourceIcon2.Src = data.GetReward() is { } reward ? GlobalSettings.S.FindParameters(reward.Type)?.defaultIcon : null;

        long now = GameplayTime.UtcTicks, left = state.FindPeriodEnd(data, now) - now;
        var (ready, toCome) = state.GetAmounts(data, now);
        lbActiveStateAvailableResourcesAmount.Value = $"{ready}";
        btCollectResources.Interactable = state.GetAvailableMiningPeriods(now, data) > 0;
        pWorkingMine.SetActive(left > 0);
        if (left > 0)
        {
            lbActiveStateRemainingResourcesAmount.Value = $"{toCome}";
            lbActiveStateTimer.Value = FormatUtils.FormatTimerDynamicShort((float)TimeSpan.FromTicks(left).TotalSeconds);
            activeStateTimerSlider.Value = MathEx.Clamp01(1 - (float)left / DataTime.Hours(data.MiningPeriodHours).Ticks);
        }
    }

    /// <summary>The next second shows what has become of the mine shaft.</summary>
    private async Task CollectResourcesAsync()
    {
        if (mineShaftState is { State: MineShaftStates.Active } shaft && await Client.S.Profile.ClaimMineShaftRewards(shaft.UID) is { } rewards)
            MineShaftExtensions.ShowCollected(rewards);
    }
}
