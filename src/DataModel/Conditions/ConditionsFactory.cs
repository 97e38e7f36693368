/*
 * Walks a tree of ConditionData and builds the matching ICondition tree, with nested And and Or
 * nodes made by recursion. Numbers are parsed here, once, so a malformed Value throws at creation
 * and not when IsTrue runs.
 */
using System.Globalization;

namespace RuvAzor.Data;

/// <summary>Turns authored conditions into objects that can be asked any number of times.</summary>
public static class ConditionsFactory
{
    /// <summary>All of the conditions together.</summary>
    public static ICondition Create(ConditionData[] conditions) => new AndCondition(CreateConditions(conditions));

    /// <summary>
    /// Keeps the order; an empty array gives an empty one, which is true under And but false under
    /// Or.
    /// </summary>
    public static ICondition[] CreateConditions(ConditionData[] conditions) => Array.ConvertAll(conditions, CreateCondition);

    /// <summary>
    /// Value matters only to the level and session commands, and children only to And and Or.
    /// </summary>
    public static ICondition CreateCondition(ConditionData condition) => condition.Type switch
    {
        CommandType.And => new AndCondition(CreateConditions(condition.Conditions)),
        CommandType.Or => new OrCondition(CreateConditions(condition.Conditions)),
        CommandType.IsStoneWorldOpen => new IsStoneWorldOpenCondition(),
        CommandType.IsPlayerLevelBetween => new IsPlayerLevelBetweenCondition(condition.Value),
        CommandType.IsPlayerSessionCountReach => new IsPlayerSessionCountReachCondition(condition.Value),
        _ => throw new NotSupportedException(condition.Type.ToString()),
    };

    /// <summary>
    /// The invariant culture keeps parsing the same on every machine; null, empty or overflowing
    /// text throws.
    /// </summary>
    internal static int ParseInt(string text) => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number)
        ? number
        : throw new ArgumentOutOfRangeException(nameof(text), $"{text} not parsed as int");
}
