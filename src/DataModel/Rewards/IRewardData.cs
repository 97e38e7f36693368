namespace RuvAzor.Data;

/// <summary>What a reward consists of, whether it is only possible or already given.</summary>
public interface IRewardData
{
    RewardType Type { get; }

    long DataRef { get; }

    Range SingleCount { get; }

    TierCounts? TierCounts { get; }

    bool HasMultipleItems { get; }

    string CustomIcon { get; }

    RewardDataList? RandomItems { get; }

    bool Visible { get; }
}
