/*
 * Draws one item with a chance in proportion to its weight. The array constructor turns the
 * weights into whole thousandths and sums them; RandomItem then relies on that sum matching the
 * items, so replacing Items alone leaves it stale.
 */
using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>A choice by weight.</summary>
[JsonConverter(typeof(RandomItemContainerConverter))]
public class RandomItemContainer : Record
{
    public RandomItemContainer()
    {
    }

    public RandomItemContainer(RandomItemData[]? items)
    {
        Items = items ?? [];
        foreach (var item in Items)
        {
            // A weight of 0.0004 becomes 1 and 1.5 becomes 1500.
            item.NormalizedWeight = (int)MathF.Ceiling(item.Weight * 1000);
            WeightSumm += item.NormalizedWeight;
        }
    }

    public int WeightSumm { get; set; }

    public RandomItemData[] Items { get; set; } = [];

    public bool IsEmpty => Items.Length == 0;

    public RandomItemData? RandomItem(Random rand)
    {
        if (IsEmpty)
            return null;
        // The upper bound of Next is exclusive, so the roll can equal the sum.
        int roll = rand.Next(WeightSumm + 1);
        int sum = 0;
        // Adds up weights in array order until they reach the roll: with 1000 and 2000, a roll of
        // 1000 takes the first item and 1001 the second.
        return Array.Find(Items, x => (sum += x.NormalizedWeight) >= roll);
    }

    public bool ContainsData(long dataRef) => Array.Exists(Items, x => x.DataRef == dataRef);

    protected override void Fields(FieldStream f)
    {
        // Stored along with the normalized weights, since reading the stream doesn't go through
        // the array constructor.
        WeightSumm = f.Int32(WeightSumm);
        Items = f.Array(Items) ?? [];
    }
}
