/*
 * Holds from player level 4 on and needs no argument.
 */
namespace RuvAzor.Data;

public sealed class IsStoneWorldOpenCondition : ICondition
{
    private const int OpeningLevel = 4;

    public bool IsTrue(ILogicConditionCtx context) => context.PlayerLevel >= OpeningLevel;
}
