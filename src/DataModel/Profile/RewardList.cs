using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("fbedd8ae-b39b-4708-948e-a0f8b5b64a12")]
public class RewardList
{
    public RewardSourceType RewardSourceType { get; set; }

    public List<RewardInfo> Rewards { get; set; } = [];

    public float RewardsIncreaseMultiplier { get; set; }
}
