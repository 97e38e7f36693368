using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>Who has given a contract.</summary>
public sealed class SContractGiverInfo(string uid, MapLayerType mapLayer, long dataExpirationTimeUtcTicks)
{
    public string UID { get; set; } = uid;

    public MapLayerType MapLayer { get; set; } = mapLayer;

    public long DataExpirationTimeUtcTicks { get; set; } = dataExpirationTimeUtcTicks;

    public static SContractGiverInfo? FromClientInfo(ContractGiverInfo? x) =>
        x == null ? null : new SContractGiverInfo(x.UID, x.MapLayer, x.DataExpirationTimeUtcTicks);

    public ContractGiverInfo ToClientInfo() => new(UID, MapLayer, DataExpirationTimeUtcTicks);
}
