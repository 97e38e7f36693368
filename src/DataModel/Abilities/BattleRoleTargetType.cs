namespace RuvAzor.Data;

/// <summary>Whom an ability looks for. Where nobody like that is left, anybody will do.</summary>
public enum BattleRoleTargetType
{
    /// <summary>Those who fight hand to hand, wherever they stand.</summary>
    Melee = 1,

    /// <summary>Those who fight from afar.</summary>
    Ranged = 2,

    /// <summary>Anybody.</summary>
    Random = 3,
    Self = 4,
}
