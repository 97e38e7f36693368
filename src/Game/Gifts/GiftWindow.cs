using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.Shop;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Gifts;

/// <summary>A window in which the player takes something: one press at a time, and he always hears what has come of it.</summary>
public abstract class GiftWindow : PopupWindow, IGameEventQueueBlocker
{
    [NotCopied]
    private readonly OneAtATime action = new();

    private readonly AudioClip? takenSound;

    private bool isAsking;

    /// <summary>While the rules are asked: what they change is shown after their answer.</summary>
    public virtual bool IsEventBlocked => isAsking;

    protected override void OnClosed() => Args<WindowArgs>()?.OnClosed?.Invoke();

    /// <summary>What the player has got, in a window of its own.</summary>
    protected static Task ShowRewardsAsync(RewardList rewards) =>
        WindowManager.S.PushModalWindowAsync<GainRewardWindow>(new GainRewardWindow.WindowArgs { Rewards = rewards });

    protected static Task TellRefusalAsync() => DialogOverlay.S.ShowModalDialogAsync(LocKeys.attentionTitle, LocKeys.dlgBuyFailedError, LocKeys.ui_btClose);

    /// <summary>A reward as the statistics want it.</summary>
    protected static AnalyticsParam[] Describe(RewardInfo reward, string typeName) =>
    [
        new(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level),
        new(typeName, reward.Type),
        .. reward.Type == RewardType.Creature ? [new AnalyticsParam(MetricaKeys.creatureId, reward.DataRef)] : Array.Empty<AnalyticsParam>(),
        new(MetricaKeys.count, reward.Amount),
    ];

    /// <summary>Answers a press.</summary>
    protected void Do(Func<Task> work) => action.RunAsync(work).RunInParrallel(configureAwait: true);

    /// <summary>Answers a press with a film, and does the rest for who has seen it to its end.</summary>
    protected void DoForFilm(Func<Task> work) => Do(async () =>
    {
        var result = await AdsManager.ShowVideoAdWithErrorDialogAsync(AdVideoType.RewardedUnlimited, AdSource.AdMob);
        if (result == AdStatusTypes.SHOWN)
            await work();
        else if (result == AdStatusTypes.NOT_AVAIABLE)
            OnCloseClick();
    });

    /// <summary>Asks the rules for a gift. None when they refuse, and the player knows.</summary>
    protected async Task<RewardList?> AskAsync(Func<Task<RewardList?>> ask)
    {
        RewardList? rewards = null;
        isAsking = true;
        try
        {
            rewards = await ask();
        }
        finally
        {
            isAsking = false;
        }

        if (rewards is { Rewards.Count: > 0 })
        {
            SoundManager.S?.PlaySoundFX(SoundManager.SoundSource.UI, takenSound);
            return rewards;
        }

        await TellRefusalAsync();
        return null;
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        /// <summary>The player has closed it.</summary>
        public Action? OnClosed { get; set; }
    }
}
