/*
 * Shows one quest in a row of the quests window and lets the player take its reward. InitItem
 * fills the row and may be called again at any time, also while a reward is being fetched. A click
 * goes through OneAtATime to GetQuestRewardAsync, which asks the profile for the reward and then
 * plays the sound, tracks the event and shows what was obtained. Both share the quest in info and
 * the busy state of rewarding.
 */
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Tasks;

/// <summary>One quest with what it brings, or the place of the next one.</summary>
public sealed class QuestListItem : Component
{
    private static readonly LogCat Log = new("UI");

    private readonly SceneObject pAvailable;
    private readonly SceneObject pUnavailable;
    private readonly Image icon;
    private readonly Image arrow;
    private readonly Text lbDesc;
    private readonly Bar barCounter;
    private readonly SceneObject pTextCount;
    private readonly Text lbCounter;
    private readonly Text lbMaxCounter;
    private readonly SceneObject lbCompleted;
    private readonly Image rewardIcon;
    private readonly Text lbRewardCount;
    private readonly SceneObject btGetReward;
    private readonly AudioClip? doneSound;

    [NotCopied]
    private readonly OneAtATime rewarding = new();

    /// <summary>
    /// The quest in the row now, or null for an empty place; a click acts on this one.
    /// </summary>
    [NotCopied]
    private QuestItemInfo? info;

    public void InitItem(QuestItemInfo? qInfo)
    {
        info = qInfo;
        pAvailable.SetActive(qInfo != null);
        pUnavailable.SetActive(qInfo == null);
        if (qInfo == null)
            return;
        var looks = UIGlobals.S.GetQuestViewData(qInfo.QuestType);
        icon.Src = looks.icon;
        icon.Color = arrow.Color = UIGlobals.S.GetQuestItemColor(qInfo);
        arrow.Owner.SetActive(looks.isWithArrow);
        int target = qInfo.GetTarget();
        // The row is drawn all the same, with the bare counter, a maximum of 0 and an empty bar.
        if (target == 0)
            Log.LogError($"Cannot detect maxCounterValue for {qInfo}");
        barCounter.Value = qInfo.GetProgress();
        // Stops at the target, so 7 of 5 reads as 5; without a target there is nothing to stop at.
        lbCounter.Value = $"{(target == 0 ? qInfo.Counter : Math.Min(qInfo.Counter, target))}";
        lbMaxCounter.Value = $"{target}";
        lbDesc.Value = qInfo.GetQuestLocalization(qInfo.MapWorld);
        // Without a reward there is no icon, and the amount below becomes an empty text.
        rewardIcon.Src = qInfo.Reward is { } reward ? UIGlobals.S.GetDefaultIcon(reward.Type) : null;
        lbRewardCount.Value = $"{qInfo.Reward?.Amount}";
        // While a reward is being fetched the button stays hidden, even if a profile update fills
        // the row again in the meantime.
        ShowState(isDone: qInfo.State == QuestState.Completed, canTake: qInfo.State == QuestState.Completed && !rewarding.IsBusy);
    }

    public void OnClick() => rewarding.RunAsync(GetQuestRewardAsync).RunInParrallel(configureAwait: true);

    private void ShowState(bool isDone, bool canTake)
    {
        barCounter.Owner.SetActive(!isDone);
        pTextCount.SetActive(!isDone);
        lbCompleted.SetActive(isDone);
        btGetReward.SetActive(canTake);
    }

    /// <summary>The place takes the next quest as soon as the rules have given one out.</summary>
    private async Task GetQuestRewardAsync()
    {
        // The row can be clicked in any state, so an empty place or an unfinished quest ends here.
        // The local quest stays the same through the awaits below, while InitItem may put another
        // one into info.
        if (info is not { State: QuestState.Completed } quest)
            return;
        // Hides the button before the request goes out, so that it is not offered while the answer
        // is awaited.
        ShowState(isDone: true, canTake: false);
        var result = await Client.S.Profile.GetQuestRewardAsync(quest.DataRef);
        // A refusal is told in a dialog, and nothing is played, tracked or shown as obtained.
        if (!result.IsSuccess)
        {
            await DialogOverlay.S.ShowModalDialogAsync(LocKeys.attentionTitle, LocKeys.dlgBuyFailedError, LocKeys.ui_btClose);
            return;
        }

        SoundManager.S?.PlaySoundFX(SoundManager.SoundSource.UI, doneSound);
        AnalyticsController.TrackEvent(
            MetricaKeys.questTakeReward, new(MetricaKeys.questId, quest.DataRef), new(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level));
        // One indicator for each reward, as a quest can bring several.
        foreach (var reward in result.Rewards.Rewards)
            TopPanelOverlay.S.SpawnObtainedClickableItemIndicator(UIGlobals.S.GetDefaultIcon(reward.Type), reward.Amount, showBackground: true, isCurrency: false);
    }
}
