using LibCore.Serialization;
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>What tells a captured mine shaft from others, without its times.</summary>
[BinSerializable("66a337e2-8971-4c3f-bf19-909aad824e1d")]
public class MapCapturedMineShaftInfo : Record
{
    public MapCapturedMineShaftInfo()
    {
    }

    public MapCapturedMineShaftInfo(string uid, MapLayerType mapLayer)
    {
        UID = uid;
        MapLayer = mapLayer;
    }

    public string UID { get; set; } = "";

    public MineShaftStates State { get; set; }

    public MapLayerType MapLayer { get; set; }

    public override string ToString() => $"MapCapturedMineShaftInfo UID={UID} State={State} MapLayer={MapLayer}";

    protected override void Fields(FieldStream f)
    {
        UID = f.Text(UID);
        State = f.Enum(State);
        MapLayer = f.Enum(MapLayer);
    }
}
