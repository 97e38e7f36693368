using LibCore.Serialization;

namespace RuvAzor.Data;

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
