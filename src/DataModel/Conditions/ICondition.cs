/*
 * A yes-or-no question put to a context of player and world.
 */
namespace RuvAzor.Data;

public interface ICondition
{
    bool IsTrue(ILogicConditionCtx context);
}
