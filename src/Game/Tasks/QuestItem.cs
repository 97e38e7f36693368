/*
 * Draws one quest as an icon with either its counter or a completed mark, and opens the quests
 * window on a click. InitItem may be called often, since it redraws only when something in its
 * remembered key has changed.
 */
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace OrvikClient.Tasks;

/// <summary>A quest as small as an icon: what it is about and how far it is.</summary>
public sealed class QuestItem : Component
{
    private readonly SceneObject pIconAndCounter;
    private readonly SceneObject pCounter;
    private readonly SceneObject pCompleted;
    private readonly Image icon;
    private readonly Text lbCounter;

    /// <summary>
    /// All four values decide about a redraw; a change in any other property of the quest goes
    /// unseen.
    /// </summary>
    [NotCopied]
    private (QuestType Type, QuestState State, int Counter, int Target)? shown;

    public void InitItem(QuestItemInfo info)
    {
        int target = info.GetTarget();
        var now = (info.QuestType, info.State, info.Counter, target);
        if (shown == now)
            return;
        shown = now;
        icon.Src = UIGlobals.S.GetQuestViewData(info.QuestType).icon;
        icon.Color = UIGlobals.S.GetQuestItemColor(info);
        // A quest without a target shows the bare counter: "3" instead of "3/5".
        lbCounter.Value = target > 0 ? $"{info.Counter}/{target}" : $"{info.Counter}";
        pCounter.SetActive(true);
        pIconAndCounter.SetActive(info.State == QuestState.Active);
        pCompleted.SetActive(info.State == QuestState.Completed);
    }

    public void OnClick() => WindowManager.S.PushWindowOnce<QuestsWindow>();
}
