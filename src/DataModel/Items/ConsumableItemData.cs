using LibCore.Serialization;

namespace RuvAzor.Data;

public class ConsumableItemData : Record
{
    [PrimaryKey]
    public ResourceType Resource { get; set; }

    public ConsumableItemType Type { get; set; }

    public int Level { get; set; }

    public float ActiveTimeSec { get; set; }

    public bool InfiniteDuration { get; set; }

    public int ActivationsCount { get; set; }

    public MapLayerType? OnlyForLayer { get; set; }

    public IConsumableItemDataEx? ItemData { get; set; }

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
