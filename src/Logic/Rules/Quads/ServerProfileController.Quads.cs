using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public bool LoadQuadsForLocations(List<GeoCoordinates>? request)
    {
        // On a common edge rounding may leave a place to neither neighbour, so the centres count too.
        var centres = (request ?? []).Where(x => ServerMap.S.GetExistingQuad(x) == null).Select(MapQuad.CentreAt).Distinct()
            .Where(centre => !ServerMap.S.AllQuads.Exists(x => x.Position == centre)).ToArray();
        if (centres.Length == 0)
            return false;

        foreach (var centre in centres)
            Log.Log($"Generating map quad c={centre} 2d={centre.ToVector2()}");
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
