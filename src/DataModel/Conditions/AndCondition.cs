/*
 * True when every child holds; an empty list is true too.
 */
namespace RuvAzor.Data;

public sealed class AndCondition(ICondition[] conditions) : ICondition
{
    public bool IsTrue(ILogicConditionCtx context) => conditions.All(x => x.IsTrue(context));
}
