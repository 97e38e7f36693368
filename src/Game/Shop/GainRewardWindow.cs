using OrvikClient.Data;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Shop;

/// <summary>Shows what the player has just got. A single item can be used at once; a glove or a wand puts itself on.</summary>
public sealed class GainRewardWindow : PopupWindow, IGameEventQueueBlocker
{
    private const float ShakeDegrees = 7, ShakeSeconds = 0.5f, ShakePause = 0.3f, OpeningSeconds = 0.35f;

    private readonly ButtonPlace btConfirm;
    private readonly ButtonPlace btClose;
    private readonly RewardsWithVideoBonus rewards;
    private readonly Image closed;
    private readonly Image open;
    private readonly Text lbSource;

    /// <summary>For what does not come from a chest of the map.</summary>
    private readonly string usualIcon = "";
    private readonly string usualOpenIcon = "";

    private bool canInstantActivate;

    [NotCopied]
    private readonly OneAtATime usage = new();

    [NotCopied]
    private WindowArgs args = new();

    public bool IsEventBlocked => true;

    public override void OnCloseClick()
    {
        if (IsClosing || usage.IsBusy)
            return;
        AnalyticsController.TrackEvent(MetricaKeys.tutChestRewarded);
        if (canInstantActivate)
            Use(args.Rewards!.Rewards[0].Type, isAsked: true);
        else if (args.Rewards?.Rewards.Find(x => (x.Type == RewardType.MagicGlove_L1 || x.Type == RewardType.MagicWand_L1) && CanUseNow(x.Type)) is { } worn)
            Use(worn.Type, isAsked: false);
        else
            Close();
    }

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        args = Args<WindowArgs>() ?? new WindowArgs();
        ShowSource();
        rewards.Init(args.IsVideoAdsRewardBonusEnabled, args.Rewards, AdSource.AdMob, AdVideoType.RewardedLimited, isLongBonusAvailable: false);
        rewards.OnVideoWatched += Rewards_OnVideoWatched;
        btConfirm.Owner.SetActive(!args.UseCloseButton);
        btClose.Owner.SetActive(args.UseCloseButton);
        canInstantActivate = args is { CanActivateNow: true, Rewards.Rewards: [var only] } && CanUseNow(only.Type);
        btConfirm.Text = Localizer.Get(canInstantActivate ? LocKeys.ui_btUse : LocKeys.ui_btTake);
        btClose.Text = Localizer.Get(LocKeys.ui_btClose);
        Owner.RecursiveUpdateLayout();
        if (args.Rewards is { RewardsIncreaseMultiplier: > 1 })
            rewards.PlayVideoAdsRewardAnimationAndShowDoubleRewards();
    }

    protected override void OnBeforeHide()
    {
        canInstantActivate = false;
        Tween.Kill(closed);
        rewards.OnVideoWatched -= Rewards_OnVideoWatched;
        base.OnBeforeHide();
    }

    /// <summary>Nothing of its kind acts already.</summary>
    private static bool CanUseNow(RewardType reward) =>
        reward.TryToResourceType(out var type)
        && type.CanUseConsumableItem()
        && type.TryToConsumableType(out var kind)
        && ClientProfile.S.Items.FindInEffect(kind, GameplayTime.UtcTicks) == null;

    private void ShowSource()
    {
        var chest = StaticData.S.Chests.GetValueOrDefault(args.DataRef);
        var looks = chest == null ? null : GlobalSettings.S.Chests[chest];
        (closed.Src, open.Src) = (looks?.icon ?? usualIcon, looks?.openIcon ?? usualOpenIcon);
        lbSource.Value = chest?.LocName ?? "";
        lbSource.Owner.SetActive(chest != null);
        OpenChest();
    }

    /// <summary>What is inside shakes it, and off flies the lid.</summary>
    private void OpenChest()
    {
        closed.Owner.SetActive(true);
        closed.Node.LocalRotation = Quaternion.Identity;
        open.Owner.SetActive(false);
        closed.Node.Punch(new Vector3(0, 0, ShakeDegrees), ShakeSeconds, swings: 6).After(ShakePause).Unscaled().Then(() =>
        {
            closed.Owner.SetActive(false);
            open.Owner.SetActive(true);
            open.Node.LocalScale = new Vector3(0.8f);
            open.Node.ScaleTo(1, OpeningSeconds).Eased(Ease.OutBack).Unscaled();
        });
    }

    private void Close()
    {
        base.OnCloseClick();
        args.OnClosed?.Invoke();
    }

    private void Use(RewardType reward, bool isAsked) => usage.RunAsync(() => UseItemAsync(reward, isAsked)).RunInParrallel(configureAwait: true);

    /// <summary>Closes when the rules have answered; who has asked for it sees on the map what it does.</summary>
    private async Task UseItemAsync(RewardType reward, bool isAsked)
    {
        reward.TryToResourceType(out var type);
        try
        {
            await Client.S.Profile.UseConsumableItemAsync(type);
        }
        catch (Exception ex)
        {
            // The player keeps what he has got, and goes on.
            Log.LogError(ex);
            isAsked = false;
        }

        base.OnCloseClick();
        if (isAsked)
        {
            if (reward == RewardType.AmuletOfTime)
                TutorialHintType2.AmuletOfTimeFirstUsage.MakeCompleted();
            TopPanelOverlay.S.SwitchToWindowMode(MainWindowModeType.Map);
        }

        args.OnClosed?.Invoke();
    }

    private void Rewards_OnVideoWatched(RewardList? bonusRewards)
    {
        if (bonusRewards?.RewardSourceType == RewardSourceType.Chest)
            AnalyticsController.TrackEvent(
                MetricaKeys.videoAdsForChestOpening, new(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level), new(MetricaKeys.chestId, args.DataRef));
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        /// <summary>What the rewards come from, such as a chest.</summary>
        public long DataRef { get; set; }

        public RewardList? Rewards { get; set; }

        public bool IsVideoAdsRewardBonusEnabled { get; set; }

        /// <summary>A plain close button instead of the one that takes the rewards.</summary>
        public bool UseCloseButton { get; set; }

        public bool CanActivateNow { get; set; }

        public Action? OnClosed { get; set; }
    }
}
