using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>What a player receives at once, and for what.</summary>
[BinSerializable("fbedd8ae-b39b-4708-948e-a0f8b5b64a12")]
public class RewardList
{
    public RewardList()
    {
    }

    public RewardList(RewardSourceType source) => RewardSourceType = source;

    public RewardList(RewardSourceType source, params IEnumerable<RewardInfo>? src)
        : this(source)
    {
        foreach (var reward in src ?? [])
            Merge(reward);
    }

    public RewardSourceType RewardSourceType { get; set; }

    public List<RewardInfo> Rewards { get; set; } = new(4);

    /// <summary>By how much the operation has raised its rewards; for show only.</summary>
    public float RewardsIncreaseMultiplier { get; set; } = 1;

    [JsonIgnore]
    public bool IsEmpty => Rewards.Count == 0;

    public override string ToString() => string.Join(',', Rewards);

    /// <summary>Sums up equal rewards; the caller's objects stay the caller's.</summary>
    private void Merge(RewardInfo reward)
    {
        var same = Rewards.Find(x => x.Type == reward.Type && x.DataRef == reward.DataRef);
        if (same != null)
            same.Amount += reward.Amount;
        else
            Rewards.Add(new RewardInfo { Type = reward.Type, DataRef = reward.DataRef, Amount = reward.Amount });
    }
}
