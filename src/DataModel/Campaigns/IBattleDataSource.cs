namespace RuvAzor.Data;

/// <summary>What the enemy side of a battle is built from.</summary>
public interface IBattleDataSource
{
    /// <summary>How much stronger the enemies are than the player at their best, in percent; negative for weaker ones.</summary>
    float DeltaBattlePowerPercent { get; set; }

    BattleMissionCreatureData[] EnemyTeam { get; set; }
}
