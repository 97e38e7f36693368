/*
 * Goes once through the quests that are not yet rewarded, ranks them and gives the best to the
 * small quest view, while counting the completed ones of all worlds for the badge. Without such a
 * quest, or during the tutorial, the icon is hidden and its contents stay as they were.
 */
using OrvikClient.App;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Map;
using OrvikClient.UI.Controls;
using RuvAzor.Data;

namespace OrvikClient.Tasks;

/// <summary>The way to the quests: shows one that is done, or else the one that is nearest to it in this world, with which the window begins.</summary>
public sealed class QuestItemsController : MapIcon
{
    private readonly QuestItem hasQuests;
    private readonly SceneObject hasCompletedQuests;
    private readonly BadgeView badge;

    public override Node? Waiting => hasCompletedQuests.ActiveSelf ? hasQuests.Node : null;

    public override void UpdateView()
    {
        var world = MapLocationController.S?.MapLayer ?? MapLayerType.Ground;
        QuestItemInfo? shown = null;
        // Below every rank, so that a quest without progress in another world, ranked 0, can still
        // be shown.
        float best = -1;
        int completed = 0;
        foreach (var quest in ClientProfile.S.Quests.Quests)
        {
            if (quest.State == QuestState.Rewarded)
                continue;
            bool isCompleted = quest.State == QuestState.Completed;
            completed += isCompleted ? 1 : 0;
            // Completed is 2, this world 1 to 1.5, another world 0 to 0.5. So 0/4 here (1) beats
            // 3/4 elsewhere (0.375). Equal ranks keep the earlier quest.
            float rank = isCompleted ? 2 : quest.GetProgress() / 2 + (quest.MapWorld == world ? 1 : 0);
            if (rank > best)
                (shown, best) = (quest, rank);
        }

        IsShown = shown != null && !TutorialManager.TutorialActive;
        if (!IsShown)
            return;
        hasQuests.InitItem(shown!);
        hasCompletedQuests.SetActive(completed > 0);
        badge.UpdateView(completed);
    }
}
