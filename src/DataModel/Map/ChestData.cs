using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("48b340a6-4f9e-4092-89f3-b639b979af2a")]
public class ChestData : Record, IAbstractSerializable
{
    [PrimaryKey]
    public long DataId { get; set; }

    public bool AvailableToPlayer { get; set; }

    public ChestRarityType Rarity { get; set; }

    public string PrefabName { get; set; } = "";

    public bool IsVideoAdsRewardBonusEnabled { get; set; }

    public bool IsOpenForVideoAds { get; set; }

    public RewardDataList? Rewards { get; set; }

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        AvailableToPlayer = f.Bool(AvailableToPlayer);
        Rarity = f.Enum(Rarity);
        PrefabName = f.Text(PrefabName);
        IsVideoAdsRewardBonusEnabled = f.Bool(IsVideoAdsRewardBonusEnabled);
        IsOpenForVideoAds = f.Bool(IsOpenForVideoAds);
        Rewards = f.Record(Rewards);
    }
}
