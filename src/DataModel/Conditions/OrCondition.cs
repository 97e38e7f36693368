/*
 * True when at least one child holds; an empty list is false.
 */
namespace RuvAzor.Data;

public sealed class OrCondition(ICondition[] conditions) : ICondition
{
    public bool IsTrue(ILogicConditionCtx context) => conditions.Any(x => x.IsTrue(context));
}
