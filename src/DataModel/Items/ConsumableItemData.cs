using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>An item that the player can own and use; it is counted as a resource.</summary>
public class ConsumableItemData : Record, ICalculatedValuesHolder
{
    [PrimaryKey]
    public ResourceType Resource { get; set; }

    public ConsumableItemType Type { get; set; }

    public int Level { get; set; } = 1;

    public float ActiveTimeSec { get; set; }

    public bool InfiniteDuration { get; set; }

    public int ActivationsCount { get; set; }

    /// <summary>The one layer on which the item works; on any when missing.</summary>
    public MapLayerType? OnlyForLayer { get; set; }

    /// <summary>What is particular to the item's kind.</summary>
    public IConsumableItemDataEx? ItemData { get; set; }

    // An authored item names its particular data after its kind; the game itself reads ItemData.
    [BinIgnore]
    public CompassItemData? Compass { get; set; }

    [BinIgnore]
    public TreasureMapItemData? TreasureMap { get; set; }

    [BinIgnore]
    public TeleportItemData? Teleport { get; set; }

    [BinIgnore]
    public CatchBaitItemData? CatchBait { get; set; }

    [BinIgnore]
    public MagicWandItemData? MagicWand { get; set; }

    [BinIgnore]
    public MagicGloveItemData? MagicGlove { get; set; }

    [BinIgnore]
    public AmuletItemData? Amulet { get; set; }

    [BinIgnore]
    public PetEggItemData? PetEgg { get; set; }

    [BinIgnore]
    public CatchIncreasedTimeItemData? CatchIncreasedTime { get; set; }

    [BinIgnore]
    public CatchIncreasedRewardsItemData? CatchIncreasedRewards { get; set; }

    [BinIgnore]
    public GuaranteedEventResourcesDropItemData? GuaranteedEventResourcesDrop { get; set; }

    /// <summary>The particular data as those of one kind; null when the item has none.</summary>
    public T? Get<T>()
        where T : class, IConsumableItemDataEx => ItemData.As<T>();

    public void CalculateValues(FullClientData data) => ItemData = Type switch
    {
        ConsumableItemType.Compass => Compass,
        ConsumableItemType.TreasureMap => TreasureMap,
        ConsumableItemType.Teleport => Teleport,
        ConsumableItemType.CatchBait => CatchBait,
        ConsumableItemType.MagicWand => MagicWand,
        ConsumableItemType.MagicGlove => MagicGlove,
        ConsumableItemType.Amulet => Amulet,
        ConsumableItemType.PetEgg => PetEgg,
        ConsumableItemType.CatchIncreasedTime => CatchIncreasedTime,
        ConsumableItemType.CatchIncreasedRewards => CatchIncreasedRewards,
        ConsumableItemType.GuaranteedEventResourcesDrop => GuaranteedEventResourcesDrop,
        _ => ItemData,
    };

    public override string ToString() =>
        FormattableString.Invariant($"[#{Resource} activeTimeSec=#{ActiveTimeSec} ActivationsCount=#{ActivationsCount}]");

    protected override void Fields(FieldStream f)
    {
        Resource = f.ResourceType(Resource);
        Type = f.Enum(Type);
        Level = f.Int32(Level);
        ActiveTimeSec = f.Float32(ActiveTimeSec);
        InfiniteDuration = f.Bool(InfiniteDuration);
        ActivationsCount = f.Int32(ActivationsCount);
        OnlyForLayer = f.Optional(OnlyForLayer, static (s, x) => s.Enum(x));
        ItemData = f.Abstract(ItemData);
    }
}
