using LibCore.Serialization;
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>What the maps of both worlds store together.</summary>
public class MapDynamicSharedData : Record
{
    public List<ContractGiverInfo> unprocessedContractGivers { get; set; } = [];

    public List<MapCapturedMineShaftState> capturedMineShafts { get; set; } = [];

    public void RemoveDataByLayer(MapLayerType layer)
    {
        unprocessedContractGivers.RemoveAll(x => x.MapLayer == layer);
        capturedMineShafts.RemoveAll(x => x.MapLayer == layer);
    }

    protected override void Fields(FieldStream f)
    {
        unprocessedContractGivers = f.List(unprocessedContractGivers) ?? [];
        capturedMineShafts = f.List(capturedMineShafts) ?? [];
    }
}
