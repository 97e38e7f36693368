namespace RuvAzor.Data;

/// <summary>Which figures an ability needs in battle.</summary>
[Flags]
public enum AbilityParamsType
{
    None = 0,
    AbilityAttackParams = 1,
    AbilityBuffParams = 2,
    AbilityHealParams = 4,
}
