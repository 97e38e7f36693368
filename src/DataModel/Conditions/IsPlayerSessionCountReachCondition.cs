/*
 * Parses its threshold once, when built, and holds from that session count upward.
 */
namespace RuvAzor.Data;

public sealed class IsPlayerSessionCountReachCondition(string value) : ICondition
{
    private readonly int needPlayerSessionCount = ConditionsFactory.ParseInt(value);

    public bool IsTrue(ILogicConditionCtx context) => context.PlayerSessionCount >= needPlayerSessionCount;
}
