using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.Platform;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Battle;

/// <summary>Both teams of a battle and the damage that each creature did.</summary>
public sealed class BattleInfoWindow : BattleResultWindow
{
    private readonly BattleSidesView sides;
    private readonly SceneObject enemyTeamBars;
    private readonly SceneObject playerTeamBars;

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        var battle = NeededArgs<WindowArgs>().Battle;
        sides.Show(battle, marksFallen: true);
        BattleCreatureDesc[] mine = battle.PlayerCreatures ?? [], theirs = battle.EnemyCreatures ?? [];
        int most = mine.Concat(theirs).Max(x => (int?)x.TotalDamage) ?? 0;
        ShowDamage(playerTeamBars, mine, most);
        ShowDamage(enemyTeamBars, theirs, most);
        Owner.RecursiveUpdateLayout();
    }

    private static void ShowDamage(SceneObject bars, BattleCreatureDesc[] team, int most)
    {
        var items = bars.GetComponentsInChildren<BattleInfoItem>(includeInactive: true);
        for (int i = 0; i < items.Count; i++)
        {
            items[i].Owner.SetActive(i < team.Length);
            if (i >= team.Length)
                continue;
            if (StaticData.S.Creatures.TryGetValue(team[i].DataRef, out var species))
                items[i].Name?.Value = species.LocName;
            items[i].SliderBar.Value = most > 0 ? (float)team[i].TotalDamage / most : 0;
            items[i].Damage.Value = Localizer.Get(LocKeys.damage, LocTag.Amount.To(team[i].TotalDamage));
        }
    }

    public sealed class WindowArgs : ResultArgs;
}
