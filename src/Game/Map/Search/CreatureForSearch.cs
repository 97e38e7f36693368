using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <summary>A creature that is too far away to be seen, but not to be looked for.</summary>
public sealed class CreatureForSearch
{
    public IVisualMapItem? CreatureInfo { get; init; }

    public CreatureData? Data { get; init; }

    /// <summary>Where it stands; that lies elsewhere in the scene when the scene's zero point has moved.</summary>
    public PlacePoint? Place { get; init; }

    /// <summary>In the map's scene.</summary>
    public Vector3 WorldPosition => Place?.WorldPos ?? default;

    /// <summary>Whole metres from the player.</summary>
    public int Distance { get; set; }

    public long Id => CreatureInfo?.Id ?? 0;

    public override string ToString() => $"[{CreatureInfo} {Data}]";
}
