/*
 * Places a bait on a map layer at a position, with its creatures in an array that starts empty.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>A bait on the map.</summary>
[BinSerializable("3c1f48df-2e01-4a8f-aaa6-cc1d76c5ea2f")]
public class CatchBaitInfo
{
    public int InstanceId { get; set; }

    public MapLayerType Layer { get; set; }

    public GlobalCoordinates Position { get; set; }

    public CatchBaitItemInfo[] Creatures { get; set; } = [];
}
