/*
 * Splits and parses the text once, when built, so that IsTrue only compares numbers.
 */
namespace RuvAzor.Data;

/// <summary>Made from a text like "1-4"; both levels belong to it.</summary>
public sealed class IsPlayerLevelBetweenCondition : ICondition
{
    private readonly int levelFrom;
    private readonly int levelTo;

    public IsPlayerLevelBetweenCondition(string value)
    {
        // Exactly one dash is allowed, so "-1-4" gives three parts and throws; "4-1" is accepted
        // but matches no level.
        string[] levels = value.Split('-');
        if (levels.Length != 2)
            throw new ArgumentOutOfRangeException(nameof(value), $"{value} would be range, for example 1-4");
        levelFrom = ConditionsFactory.ParseInt(levels[0]);
        levelTo = ConditionsFactory.ParseInt(levels[1]);
    }

    public bool IsTrue(ILogicConditionCtx context) => levelFrom <= context.PlayerLevel && context.PlayerLevel <= levelTo;
}
