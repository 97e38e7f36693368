using OrvikClient.Collection;
using OrvikClient.Logic;
using OrvikClient.UI.Core;

namespace OrvikClient.Battle;

/// <summary>A team in a row. Its places stand in the template: each is a <see cref="BattleTeamCreatureView"/>, or the place of one.</summary>
public sealed class BattleTeamView : Component
{
    private readonly bool hideEmptyItems;

    public void Init(BattleCreatureDesc[] team, bool canUpgrade, bool processCreaturesUnavailableForGladiatorArena)
    {
        var slots = FindSlots();
        for (int i = 0; i < slots.Count; i++)
        {
            var (slot, view) = slots[i];
            var creature = i < team.Length ? team[i] : null;
            bool isShown = creature != null || !hideEmptyItems;
            slot.SetActive(isShown);
            if (isShown)
                view.Init(creature, canUpgrade, processCreaturesUnavailableForGladiatorArena);
        }
    }

    private List<(SceneObject Slot, BattleTeamCreatureView View)> FindSlots()
    {
        var placed = Owner.GetComponentsInChildren<ControlPlacement>(includeInactive: true)
            .Select(x => (x.Owner, View: x.GetExistingInstance<BattleTeamCreatureView>()!))
            .Where(x => x.View != null)
            .ToList();
        return placed.Count > 0
            ? placed
            : [.. Owner.GetComponentsInChildren<BattleTeamCreatureView>(includeInactive: true).Select(x => (x.Owner, x))];
    }
}
