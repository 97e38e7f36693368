using MapKit;
using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Helpers;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <content>For developers: over each real place stands of what kind the map's source says it is.</content>
public sealed partial class TownMap
{
    private const string Marker = "Debug/POIDebug";

    /// <summary>Public builds never show them.</summary>
    private readonly POIDebugModes debugMode;

    [NotCopied]
    private readonly List<POIDebugObject> kindMarkers = [];

    protected override void OnUpdate()
    {
        if (debugMode == POIDebugModes.NONE || BuildConfigManager.Config.IsPublicBuild)
            return;
        int count = 0;
        foreach (var place in Streets.Tiles.SelectMany(x => x.PointsOfInterest).Where(x => debugMode == POIDebugModes.ALL_OBJECTS || IsRegistered(x)))
        {
            if (count == kindMarkers.Count)
                kindMarkers.Add(Engine.Resources.Load<POIDebugObject>(Marker)!.Instantiate(Node));
            var marker = kindMarkers[count++];
            marker.Owner.SetActive(true);
            marker.Node.Position = place.Place.OnPlane.FromWholePlane().ToEngineVector().ToX0Z();
            marker.SetText(place.Kind);
        }

        foreach (var marker in kindMarkers.Skip(count))
            marker.Owner.SetActive(false);
    }

    private static bool IsRegistered(PointOfInterest place) =>
        MapPointsOfInterestManager.FindType(place.Kind) is { } type && StaticData.S.GetPOIData(type, allowUnusedTypeProcessing: false)?.AvailableToPlayer == true;
}
