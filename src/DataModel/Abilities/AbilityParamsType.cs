namespace RuvAzor.Data;

public enum AbilityParamsType
{
    None = 0,
    AbilityAttackParams = 1,
    AbilityBuffParams = 2,
    AbilityHealParams = 4,
}
