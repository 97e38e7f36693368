/*
 * Describes one entry of a reward list: what is given, how many, and how likely it is. Probability
 * serves lists whose entries are rolled separately, Weight those from which one is drawn;
 * RewardDataList.WeightedSelect decides between them by the first entry's weight. An entry can
 * also hold a list of its own through RandomItems.
 */
using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

public class RewardData : Record, IRewardData, IProbabilityItem, IWeightedRandomItem
{
    public RewardType Type { get; set; }

    public long DataRef { get; set; }

    public Range Count { get; set; }

    /// <summary>Replaces <see cref="Count"/> for players of a listed tier.</summary>
    public TierCounts? TierCounts { get; set; }

    /// <summary>In percent.</summary>
    public float Probability { get; set; }

    public float Weight { get; set; }

    /// <summary>The list that this entry stands for.</summary>
    public RewardDataList? RandomItems { get; set; }

    public string CustomIcon { get; set; } = "";

    public bool Visible { get; set; } = true;

    /// <summary>
    /// Leaves TierCounts aside; whoever needs the count for a tier has to look there as well.
    /// </summary>
    [JsonIgnore]
    public Range SingleCount => Count;

    /// <summary>
    /// False for a nested preset reference until it is resolved, because its list is still empty.
    /// </summary>
    [JsonIgnore]
    public bool HasMultipleItems => RandomItems is { IsEmpty: false };

    public override string ToString() =>
        $"[#{Type} data=#{DataRef} {Count} {TierCounts} p={Probability:0.000}% w={Weight}]";

    protected override void Fields(FieldStream f)
    {
        Type = f.RewardType(Type);
        DataRef = f.Int64(DataRef);
        Count = f.Range(Count);
        TierCounts = f.Record(TierCounts);
        Probability = f.Float32(Probability);
        Weight = f.Float32(Weight);
        // A nested list may be a preset reference, which queues itself for
        // GameDataBindable.ResolveAll while it is read.
        RandomItems = f.Record(RandomItems);
        CustomIcon = f.Text(CustomIcon);
        Visible = f.Bool(Visible);
    }
}
