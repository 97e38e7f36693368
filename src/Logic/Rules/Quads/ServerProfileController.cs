using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public bool LoadQuadsForLocations(List<GeoCoordinates>? request)
    {
        var centres = (request ?? []).Where(x => ServerMap.S.GetExistingQuad(x) == null).Select(FindQuadCentre).Distinct().ToArray();
        if (centres.Length == 0)
            return false;

        MapQuad[] quads = [.. GenerateMap(centres).Select(x => new MapQuad { Static = x, Dynamic = CreateContent(x) })];
        ServerMap.S.AddQuads(quads);
        UpdateAllGroups(quads);
        foreach (var quad in quads)
            UpdatePointsOfInterestForQuad(quad, Server.S.SystemData.GetPointsOfIterestForQuad(quad.Position));
        ServerMap.S.SaveStaticLocal();
        SaveAndSendMapChanges();
        return true;
    }

    private static MapQuadDynamicInfo CreateContent(MapQuadStaticInfo quad) => new() { Id = quad.Id, UsedPoints = new bool[quad.Points.Length] };

    /// <summary>Quads lie side by side over the whole globe, wherever the game's plane has its origin now; so they never overlap.</summary>
    private static GeoCoordinates FindQuadCentre(GeoCoordinates position)
    {
        double size = StaticData.S.Settings.MapGeneration.QuadSizeMeters;
        var point = GeoTypesExtensions.Projection.ToPlane(position);
        var centre = new Position2(Math.Floor((point.x / size) + 0.5) * size, Math.Floor((point.y / size) + 0.5) * size);
        Log.Log($"Generating map quad c={GeoTypesExtensions.Projection.ToGlobal(centre)} 2d={centre}");
        return GeoTypesExtensions.Projection.ToGlobal(centre);
    }

    private MapQuadStaticInfo[] GenerateMap(GeoCoordinates[] quadCenterList)
    {
        var settings = StaticData.S.Settings.MapGeneration;
        float halfSize = settings.QuadSizeMeters * 0.5f;
        return Array.ConvertAll(
            quadCenterList,
            centre => new MapQuadStaticInfo
            {
                Id = ServerMap.S.GetNextId(),
                Position = centre,
                HalfSize = halfSize,
                GridSize = settings.GridCount,
                Points = QuadGrid.Create(settings.GridCount, halfSize - (2 * settings.BorderSafeArea), settings.MinDistance, rnd),
            });
    }
}
