using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>A bait on the map.</summary>
public sealed class SCatchBaitInfo
{
    public int id;

    public MapLayerType layer;

    public double clat;

    public double clong;

    public SCatchBaitItemInfo[]? items;

    public static SCatchBaitInfo? FromClientInfo(CatchBaitInfo? x) => x == null ? null : new()
    {
        id = x.InstanceId,
        layer = x.Layer,
        clat = x.Position.Latitude,
        clong = x.Position.Longitude,
        items = [.. x.Creatures.Select(SCatchBaitItemInfo.FromClientInfo)],
    };

    public CatchBaitInfo ToClientInfo() => new()
    {
        InstanceId = id,
        Layer = layer,
        Position = new GeoCoordinates(clat, clong),
        Creatures = [.. (items ?? []).Select(x => x.ToClientInfo())],
    };
}
