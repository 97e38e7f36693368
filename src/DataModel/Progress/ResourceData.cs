using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>A currency, an energy or anything else that a player owns by number.</summary>
public class ResourceData : Record
{
    [PrimaryKey]
    public ResourceType Type { get; set; }

    public ResourceTypeGroups Group { get; set; }

    public ResourceLogicalType LogicalType { get; set; }

    /// <summary>Where an event's resource can be found; none for everywhere.</summary>
    public MapLayerType[] MapLayerRefs { get; set; } = [];

    /// <summary>The events during which the resource can be found; none for always.</summary>
    public long[] EventDataRefs { get; set; } = [];

    /// <summary>0 for no limit.</summary>
    public int MaxAmount { get; set; }

    public bool Restorable { get; set; }

    public int RestorationPeriodMinutes { get; set; }

    /// <summary>What each <see cref="RestorationPeriodMinutes"/> brings back.</summary>
    public int RestorationValue { get; set; }

    public bool BeginsBattle { get; set; }

    /// <summary>Owning more of it doesn't make one profile better than another.</summary>
    public bool ProfileComparisonIgnore { get; set; }

    public override string ToString() => $"[#{Type}]";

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
