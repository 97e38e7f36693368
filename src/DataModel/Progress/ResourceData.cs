using LibCore.Serialization;

namespace RuvAzor.Data;

public class ResourceData : Record
{
    [PrimaryKey]
    public ResourceType Type { get; set; }

    public ResourceTypeGroups Group { get; set; }

    public ResourceLogicalType LogicalType { get; set; }

    public MapLayerType[] MapLayerRefs { get; set; } = [];

    public long[] EventDataRefs { get; set; } = [];

    public int MaxAmount { get; set; }

    public bool Restorable { get; set; }

    public int RestorationPeriodMinutes { get; set; }

    public int RestorationValue { get; set; }

    public bool BeginsBattle { get; set; }

    public bool ProfileComparisonIgnore { get; set; }

    protected override void Fields(FieldStream f)
    {
        Type = f.ResourceType(Type);
        Group = f.Enum(Group);
        LogicalType = f.Enum(LogicalType);
        MapLayerRefs = f.Enums(MapLayerRefs) ?? [];
        EventDataRefs = f.Int64s(EventDataRefs) ?? [];
        MaxAmount = f.Int32(MaxAmount);
        Restorable = f.Bool(Restorable);
        RestorationPeriodMinutes = f.Int32(RestorationPeriodMinutes);
        RestorationValue = f.Int32(RestorationValue);
        BeginsBattle = f.Bool(BeginsBattle);
        ProfileComparisonIgnore = f.Bool(ProfileComparisonIgnore);
    }
}
