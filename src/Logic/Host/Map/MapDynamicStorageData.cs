using LibCore.Serialization;

namespace RuvAzor.Host;

/// <summary>The stored content of one world's map.</summary>
public class MapDynamicStorageData : Record
{
    public int nextId { get; set; } = 1;

    public List<MapGlobalCreatureInfo> globalCreatures { get; set; } = [];

    public MapQuadDynamicInfo[] quads { get; set; } = [];

    protected override void Fields(FieldStream f)
    {
        nextId = f.Int32(nextId);
        globalCreatures = f.List(globalCreatures) ?? [];
        quads = f.Array(quads) ?? [];
    }
}
