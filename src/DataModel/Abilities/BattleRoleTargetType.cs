namespace RuvAzor.Data;

public enum BattleRoleTargetType
{
    Melee = 1,
    Ranged = 2,
    Random = 3,
    Self = 4,
}
