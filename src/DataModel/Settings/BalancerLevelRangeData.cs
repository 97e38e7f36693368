using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>How far an opponent's level may lie from the player's, from a player level on.</summary>
public class BalancerLevelRangeData : Record
{
    public int FromPlayerLevel { get; set; }

    public Range EnemyLevelRandom { get; set; }

    protected override void Fields(FieldStream f)
    {
        FromPlayerLevel = f.Int32(FromPlayerLevel);
        EnemyLevelRandom = f.Range(EnemyLevelRandom);
    }
}
