using ContentTool.GameData;
using RuvAzor.Data;

namespace ContentTool.Checks.Rules;

/// <summary>Without weights the first item of a choice always wins.</summary>
public sealed class ChoicesHaveWeights : IContentCheck
{
    public IEnumerable<Fault> Find(AuthoredContent content) =>
        from found in content.FindAll<RandomItemContainer>()
        where found.Item.IsEmpty || Array.Exists(found.Item.Items, x => x.Weight <= 0)
        select new Fault(found.Record, "every item of a choice needs a weight");
}
