using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>What an operation may hand out.</summary>
[BinSerializable("86614e6e-5d61-4cb8-93b8-aaa7d30a5e1c")]
[JsonConverter(typeof(RewardDataListConverter))]
public sealed class RewardDataList : PresetList<RewardData>, IRewardDataList
{
    public RewardDataList()
    {
    }

    public RewardDataList(long presetRef)
        : base(presetRef)
    {
    }

    public RewardDataList(RewardData[]? arrayVal)
        : base(arrayVal)
    {
    }

    /// <summary>One entry is drawn by weight, instead of each by its own probability.</summary>
    public bool WeightedSelect => ItemsList is [{ Weight: > 0 }, ..];

    protected override RewardData[] FindPreset(IGameData data) =>
        data.Rewards.TryGetValue(PresetRef, out var preset)
            ? preset.Rewards
            : throw new InvalidOperationException($"Reward preset #{PresetRef} does not found in json files!");
}
