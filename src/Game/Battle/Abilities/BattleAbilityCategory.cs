namespace OrvikClient.Battle;

public enum BattleAbilityCategory
{
    BasicAbility = 0,
    AdditionalAbility = 1,

    /// <summary>The player aims it himself.</summary>
    UltimateAbility = 2,
}
