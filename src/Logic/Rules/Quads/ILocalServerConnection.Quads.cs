using RuvAzor.Data;

namespace RuvAzor.Rules;

public partial interface ILocalServerConnection
{
    /// <summary>Sees to it that the map covers these places; true when it has grown.</summary>
    bool LoadQuadsForLocations(List<GeoCoordinates>? request);

    /// <summary>Takes the player to the other world.</summary>
    Task ChangeMapLayerAsync(MapLayerType layer);
}
