using MapKit;
using OrvikClient.Map;
using RuvAzor.Data;
using RuvAzor.Host;
using TestBed;

namespace Bench.Lives;

/// <summary>A device in the built-in town, whose places it knows.</summary>
internal sealed class TownDevice : MemorySystemData
{
    private readonly TileMap town = new(new TownTiles());

    public TownDevice()
    {
        town.TileBuilt += MapPointsOfInterestManager.RegisterQuadData;
        CanShowDuelists = false;
    }

    public override List<MapPointOfInterestGeoData>? GetPointsOfIterestForQuad(GeoCoordinates quadPosition) =>
        MapPointsOfInterestManager.GetQuadData(quadPosition);

    public override bool CanShowCampaign(bool wasTutorialCompleted, int playerLevel) =>
        wasTutorialCompleted && playerLevel >= StaticData.S.Settings.MinLevelForCampaign;

    public Task LookAroundAsync() => town.LoadAsync(GridPoint.Of(LastPlayerPosition!.Value));
}
