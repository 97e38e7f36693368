using OrvikClient.App;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.UI.Controls;
using RuvAzor.Data;

namespace OrvikClient.Tasks;

/// <summary>The way to the quests: shows one that is done, or else the one that is nearest to it.</summary>
public sealed class QuestItemsController : MapIcon
{
    private readonly QuestItem hasQuests;
    private readonly SceneObject hasCompletedQuests;
    private readonly BadgeView badge;

    public override Node? Waiting => hasCompletedQuests.ActiveSelf ? hasQuests.Node : null;

    public override void UpdateView()
    {
        var quests = TutorialManager.TutorialActive ? [] : ClientProfile.S.Quests.VisibleToPlayer();
        var shown = quests.MaxBy(x => x.State == QuestState.Completed ? 1 : x.GetProgress() / 2);
        IsShown = shown != null;
        if (shown == null)
            return;
        hasQuests.InitItem(shown);
        hasCompletedQuests.SetActive(shown.State == QuestState.Completed);
        badge.UpdateView(ClientProfile.S.Quests.Completed().Count());
    }
}
