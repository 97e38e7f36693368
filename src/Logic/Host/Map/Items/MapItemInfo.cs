using LibCore.Serialization;
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>Something that stands on a quad of the map.</summary>
public abstract class MapItemInfo : Record, IVisualMapItem
{
    public int Id { get; set; }

    public long DataRef { get; set; }

    /// <summary>The group that has put it there; 0 when none did.</summary>
    public int GroupId { get; set; }

    public int QuadId { get; set; }

    /// <summary>Its place among the quad's points; -1 when it covers several.</summary>
    public int PositionIndex { get; set; }

    /// <summary>In metres from the quad's centre.</summary>
    public Position2f Position { get; set; }

    [BinIgnore]
    public virtual bool CanCreateView => true;

    [BinIgnore]
    public virtual bool ShouldBeHiddenOutsideOfVisibilityArea => false;

    [BinIgnore]
    public virtual bool IsPointOfInterest => false;

    public MapItemDesc ToDesc() => new(QuadId, Id);

    public override string ToString() => $"[#{Id} data=#{DataRef} q=#{QuadId}/g#{GroupId}]";

    protected override void Fields(FieldStream f)
    {
        Id = f.Int32(Id);
        DataRef = f.Int64(DataRef);
        GroupId = f.Int32(GroupId);
        QuadId = f.Int32(QuadId);
        PositionIndex = f.Int32(PositionIndex);
        Position = f.Position2f(Position);
    }
}
