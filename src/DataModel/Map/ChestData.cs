/*
 * Describes a chest on the map: its rarity, its prefab, the part adverts play in it, and its
 * rewards. Fields lists the stored members once for both reading and writing. LocName and
 * LocDescription are kept out of the binary and JSON forms, so loading a chest leaves them empty.
 */
using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

[BinSerializable("48b340a6-4f9e-4092-89f3-b639b979af2a")]
public class ChestData : Record, IPrefabSettingsRef, IGameDataItem
{
    [PrimaryKey]
    public long DataId { get; set; }

    public bool AvailableToPlayer { get; set; }

    public ChestRarityType Rarity { get; set; }

    public string PrefabName { get; set; } = "";

    /// <summary>An advert watched after opening raises the reward.</summary>
    public bool IsVideoAdsRewardBonusEnabled { get; set; }

    /// <summary>Opening takes an advert.</summary>
    public bool IsOpenForVideoAds { get; set; }

    public RewardDataList? Rewards { get; set; }

    [BinIgnore, JsonIgnore]
    public string LocName { get; set; } = "";

    [BinIgnore, JsonIgnore]
    public string LocDescription { get; set; } = "";

    public override string ToString() => $"[#{DataId} {LocName}]";

    /// <summary>
    /// Keep this order in step with existing data; the two advert flags are neighbours of one type,
    /// so swapping them would go unnoticed.
    /// </summary>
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
