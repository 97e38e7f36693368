using OrvikClient.App;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Platform;
using OrvikClient.Shop;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Gifts;

/// <summary>A gift for each day on which the player comes, in circles of some days. The days are those of UTC.</summary>
public sealed class DailyBonusWindow : GiftWindow
{
    /// <summary>At the mark on today's gift, before the window closes by itself.</summary>
    private const float SecondsToLook = 1.5f;

    private readonly Text lbInfo;
    private readonly SceneObject itemsRoot;
    private readonly SceneObject btGet;
    private readonly SceneObject btClose;
    private readonly Color timerColor;

    /// <summary>The player has not been here today.</summary>
    private bool isRewardAvailable;

    /// <summary>Today's entry of the whole sequence.</summary>
    private int currentIndex;

    private static DailyBonusItemData[] Bonuses => StaticData.S.DailyBonuses;

    private static int CircleSize => StaticData.S.Settings.DailyBonusRewardsAmountInOneCircle;

    private static ProfileProgress Progress => ClientProfile.S.Progress;

    private bool IsLastOfCircle => currentIndex % CircleSize == CircleSize - 1;

    public void OnGetClick() => Do(GetRewardAsync);

    /// <summary>First the gift.</summary>
    public override void OnBackButtonPressed()
    {
        if (!isRewardAvailable)
            base.OnBackButtonPressed();
    }

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        UpdateState();
        Client.S.GameEvents.OnProfileUpdated += GameEvents_OnProfileUpdated;
        Client.S.GameEvents.OnSecondsTick += UpdateInfo;
        TrackDay();
    }

    protected override void OnBeforeHide()
    {
        if (Client.S?.GameEvents is { } events)
        {
            events.OnProfileUpdated -= GameEvents_OnProfileUpdated;
            events.OnSecondsTick -= UpdateInfo;
        }

        base.OnBeforeHide();
    }

    private void GameEvents_OnProfileUpdated(ProfileUpdateFlags changes)
    {
        if ((changes & (ProfileUpdateFlags.Progress | ProfileUpdateFlags.Items)) != 0)
            UpdateState();
    }

    private void UpdateState()
    {
        isRewardAvailable = Client.S.Profile.IsDailyBonusAvailable();
        int next = Math.Clamp(Progress.NextDailyBonusIndex, 0, Bonuses.Length - 1);
        currentIndex = isRewardAvailable ? next : (next > 0 ? next : Bonuses.Length) - 1;
        bool isVIP = GameManager.S.IsVIPModeActive();
        var days = itemsRoot.GetComponentsInChildren<DailyBonusItem>(includeInactive: true);
        for (int i = 0; i < days.Count; i++)
        {
            int index = currentIndex - currentIndex % CircleSize + i;
            bool isThere = i < CircleSize && index < Bonuses.Length;
            days[i].Owner.SetActive(isThere);
            if (isThere)
                days[i].Init(Bonuses[index], i + 1, (DailyBonusItem.DailyBonusState)(1 + index.CompareTo(currentIndex)), !isRewardAvailable, isVIP);
            else
                Log.LogError($"Error! Something went wrong with DailyBonuses data by index {index}");
        }

        btGet.SetActive(isRewardAvailable);
        btClose.SetActive(!isRewardAvailable);
        UpdateInfo();
        Owner.RecursiveUpdateLayout();
    }

    /// <summary>Says how long it is until the next day, which may begin while the player looks.</summary>
    private void UpdateInfo()
    {
        if (Client.S.Profile.IsDailyBonusAvailable() != isRewardAvailable)
        {
            UpdateState();
            return;
        }

        var left = new DateTime(Progress.LastDailyBonusUTC, DateTimeKind.Utc).Date.AddDays(1) - GameplayTime.UtcNow;
        lbInfo.Value = isRewardAvailable
            ? Localizer.Get(LocKeys.dailyBonusInfo)
            : $"{Localizer.Get(LocKeys.dailyBonusTimer)} {FormatUtils.Colored(timerColor, FormatUtils.FormatTimerDynamicShort((float)left.TotalSeconds))}";
    }

    private async Task GetRewardAsync()
    {
        bool isVIP = GameManager.S.IsVIPModeActive(), isLastOfCircle = IsLastOfCircle;
        if (!isVIP && Bonuses[currentIndex].VIPItem is { } more && VIPWindow.FindOffer() != null && await WantsVIPAsync(more))
        {
            OnCloseClick();
            VIPWindow.Open(VIPWindow.SourceTypes.DailyReward);
            return;
        }

        if (await AskAsync(async () => (await Client.S.Profile.TryGetDailyBonusAsync(isVIP))?.Reward) is not { } rewards)
            return;
        TrackDay();
        UpdateState();
        if (rewards.Rewards is [var only])
        {
            TopPanelOverlay.S.SpawnObtainedClickableItemIndicator(
                UIGlobals.S.GetIcon(only.Type, only.DataRef), only.Amount, showBackground: true, only.Type == RewardType.HardCurrency || only.Type == RewardType.SoftCurrency);

            // There is nothing left to do here.
            await Frame.Delay(SecondsToLook);
            if (WindowManager.S.IsTopWindow(this))
                OnCloseClick();
            return;
        }

        if (isVIP && isLastOfCircle)
            AnalyticsController.TrackEvent(MetricaKeys.vipLastDayBonusItem, new AnalyticsParam("remaining days", GameManager.S.GetRemainingVIPModeDays()));
        await ShowRewardsAsync(rewards);
    }

    private static async Task<bool> WantsVIPAsync(RewardInfo more) => await DialogOverlay.S.ShowModalDialogAsync(
        new DialogIcon(UIGlobals.S.GetIcon(more.Type, more.DataRef)),
        LocKeys.VIPModeActivationWindowHeader,
        LocKeys.dailyBonusDay5VIPOffer,
        LocKeys.ui_btNO,
        LocKeys.ui_btYES,
        new ModalDialogOptions { FirstButtonColor = ButtonColor.Blue, SecondButtonColor = ButtonColor.Green }) == DialogResultType.SecondButton;

    private void TrackDay() => AnalyticsController.TrackEvent(
        MetricaKeys.dailyBonusIsReceived, new(MetricaKeys.playerLevel, Progress.Level), new(MetricaKeys.dailyBonusDay, currentIndex + 1));
}
