using OrvikClient.Figures;

namespace OrvikClient.Battle;

/// <summary>On the battle's camera: a soft line round those who stand out, white for the player's creatures and red for the enemy's.</summary>
public sealed class OutlineBlur : Component
{
    private readonly Color color = new(1, 0, 0);

    private readonly List<BattleCreature> playerCreatures = [];
    private readonly List<BattleCreature> enemyCreatures = [];

    protected override void OnLateUpdate()
    {
        Show(playerCreatures, Color.Clear);
        Show(enemyCreatures, Color.Clear);
        playerCreatures.Clear();
        enemyCreatures.Clear();
        if (Engine.Screen.QualityLevel == 0 || BattleManager.S?.Fight?.Model is not { } model)
            return;
        Find(model.LocalPlayer, playerCreatures);
        Find(model.EnemyPlayer, enemyCreatures);
        Show(playerCreatures, Color.White);
        Show(enemyCreatures, color);
    }

    private static void Find(BattlePlayer player, List<BattleCreature> found)
    {
        foreach (var creature in player.Creatures)
        {
            if (creature.IsAlive() && creature.IsHighlited)
                found.Add(creature);
        }
    }

    private static void Show(List<BattleCreature> creatures, Color color)
    {
        foreach (var creature in creatures)
            ((CreatureView)creature.View).FxMesh.Outline = color;
    }
}
