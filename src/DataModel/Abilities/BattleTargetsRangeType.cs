namespace RuvAzor.Data;

public enum BattleTargetsRangeType
{
    None = 0,
    Random = 1,
    Near = 2,
    Far = 3,
}
