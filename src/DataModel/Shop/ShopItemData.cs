using LibCore.Json;
using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>Something that the shop sells; each kind is a class of its own.</summary>
[JsonConverter(typeof(JsonDynamicConverter<ShopItemData, ShopItemDataResolver>))]
public abstract class ShopItemData : Record, IAbstractSerializable, IGameDataItem, ICalculatedValuesHolder
{
    [PrimaryKey]
    public long DataId { get; set; }

    public bool AvailableToPlayer { get; set; }

    public ShopCategoryType Category { get; set; }

    public PriceData? Price { get; set; }

    public ShopTagType Tag { get; set; }

    /// <summary>The game offers to use the item right after a free purchase.</summary>
    public bool IsAutoActivated { get; set; }

    /// <summary>Offered for an advert only to players who have run out of energy.</summary>
    public bool RequiresZeroEnergy { get; set; }

    public bool RequiresVIPMode { get; set; }

    public bool Const { get; set; }

    [BinIgnore, JsonIgnore]
    public string LocName { get; set; } = "";

    [BinIgnore, JsonIgnore]
    public string LocDescription { get; set; } = "";

    [JsonIgnore]
    public abstract long ActiveTimeTicks { get; }

    [JsonIgnore]
    public abstract long ActivationDelayTicks { get; }

    [JsonIgnore]
    public abstract RewardInfo[] Rewards { get; }

    public static string GetClassName(string typeName) => $"RuvAzor.Data.Shop.{typeName}Data";

    public virtual void CalculateValues(FullClientData data)
    {
    }

    public override string ToString() => $"[#{DataId} {LocName} {Price}]";

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        AvailableToPlayer = f.Bool(AvailableToPlayer);
        Category = f.Enum(Category);
        Price = f.Record(Price);
        Tag = f.Enum(Tag);
        IsAutoActivated = f.Bool(IsAutoActivated);
        RequiresZeroEnergy = f.Bool(RequiresZeroEnergy);
        RequiresVIPMode = f.Bool(RequiresVIPMode);
        Const = f.Bool(Const);
    }
}
