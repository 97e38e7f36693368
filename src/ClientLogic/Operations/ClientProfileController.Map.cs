using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <summary>The piece of the world around the player.</summary>
public sealed partial class ClientProfileController
{
    /// <summary>Takes the player to the other world; the map shows it at once.</summary>
    public async Task ChangeMapLayerAsync(MapLayerType layer)
    {
        Player.CurrentWorld = layer;
        if (layer == MapLayerType.StoneWorld && !TutorialHintType.MapLayersFirstHint.IsCompleted())
            TutorialHintType.MapLayersFirstHint.MakeCompleted();
        await localConnection.ChangeMapLayerAsync(layer);
    }

    /// <summary>Sees to it that the map covers the place and all around it; true when it has grown.</summary>
    public bool LoadQuadsForLocation(GeoCoordinates position)
    {
        var centre = position.ToVector2();
        double size = StaticData.S.Settings.MapGeneration.QuadSizeMeters;
        var missing = new List<GeoCoordinates>(9);
        for (int row = -1; row <= 1; row++)
        {
            for (int column = -1; column <= 1; column++)
            {
                var point = centre + new Position2(column * size, row * size);
                if (Server.S.Map.GetExistingQuad(point) == null)
                    missing.Add(point.ToGlobal());
            }
        }

        return localConnection.LoadQuadsForLocations(missing);
    }
}
