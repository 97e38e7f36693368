namespace RuvAzor.Data;

/// <summary>Whom an attack prefers among those of the role that it looks for.</summary>
public enum BattleTargetsRangeType
{
    None = 0,
    Random = 1,
    Near = 2,
    Far = 3,
}
