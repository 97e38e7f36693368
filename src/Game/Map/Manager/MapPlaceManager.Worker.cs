using System.Collections;
using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;
using SceneEngine.Models;

namespace OrvikClient.Map;

/// <content>The worker that brings what is shown in line with the rules' map: what has gone at once, what is new a little each frame, the nearest first.</content>
public sealed partial class MapPlaceManager
{
    /// <summary>What the worker may take of a frame; it always gets one thing done.</summary>
    private readonly float backgroundSecPerFrame = 0.1f;

    private static readonly string[] ModelFolders =
        ["Monsters", "Chests", "ClickableItems", "PointsOfInterest", "ContractGivers", "MineShafts", "Portals", "PetDigItems", "Characters"];

    private bool needUpdatePlaces;
    private MapLayerType? visibleMapLayer;

    /// <summary>The worker is at it.</summary>
    public bool IsUpdatingCreatures { get; private set; }

    private static MapLayerType CurrentLayer => MapLocationController.S?.MapLayer ?? ClientProfile.S.CurrentWorld;

    public void StartBgWorker()
    {
        StopAllRoutines();
        this.StartThrowingCoroutine(UpdatePlacesWorkerAsync());
    }

    public bool IsVisibleQuad(MapQuad quad) => GroundDistance(PlayerPos, ScenePos(quad.Position)) <= maxSearchDist;

    public bool IsVisibleGlobalMapCreature(MapGlobalCreatureInfo crInfo) => GroundDistance(PlayerPos, ScenePos(crInfo.Position)) <= maxSearchDist;

    private static Vector3 ScenePos(GeoCoordinates position) => position.ToVector2().ToEngineVector().ToX0Z();

    /// <summary>Nothing stands there that belongs to the town.</summary>
    private static bool HasRoom(Vector3 pos) => GroundDistance(FindRoom(pos), pos) < 0.1f;

    private static Vector3 FindRoom(Vector3 pos) => Map3D.S?.Map.FindRoom(pos) ?? pos;

    private static IEnumerable<MapItemInfo> ItemsOf(MapQuadDynamicInfo quad) =>
    [
        .. quad.Creatures, .. quad.Bosses, .. quad.MineShafts, .. quad.ContractGivers, .. quad.Duelists, .. quad.Chests, .. quad.ClickableItems,
        .. quad.PointsOfInterest,
    ];

    /// <summary>
    /// Reads all that can stand on the map beside the game, and those whom the player can choose to be: whoever comes into sight for the first time
    /// must not make him stumble.
    /// </summary>
    private async Task LoadModelsAsync()
    {
        foreach (string name in ModelFolders.SelectMany(x => Engine.Resources.NamesIn($"Models/{x}")).ToArray())
        {
            if (!this.IsAlive())
                return;
            await Engine.Resources.LoadAsync<ModelData>(name);
        }
    }

    private IEnumerator UpdatePlacesWorkerAsync()
    {
        while (true)
        {
            yield return null;
            if (!needUpdatePlaces || DisableMapObjectsSpawn)
                continue;
            needUpdatePlaces = false;

            // When it fails, the player's next steps try it again.
            yield return this.StartThrowingCoroutine(RebuildAsync());
            IsUpdatingCreatures = false;
            Window?.HideMapLoadingBanner();
        }
    }

    private IEnumerator RebuildAsync()
    {
        if (TutorialManager.TutorialActive)
        {
            TutorialManager.S?.UpdateCreatures();
            TutorialManager.S?.UpdateChest();
            yield break;
        }

        Window?.ShowMapLoadingBanner(MainWindow.BannerType.CreaturesUpdating, instant: false);
        IsUpdatingCreatures = true;
        bool isSameLayer = visibleMapLayer == CurrentLayer;
        visibleMapLayer = CurrentLayer;
        var found = FindItems();
        RemovePlaces(x => x.Id > 0 && !(isSameLayer && found.ContainsKey(x.Id)));
        var known = places.Where(x => x.Id > 0).ToDictionary(x => x.Id);
        var player = PlayerPos;
        double frameStart = Frame.RealTime;
        foreach (var (item, pos) in found.Values.OrderBy(x => GroundDistance(player, x.Pos)))
        {
            Show(item, pos, known.GetValueOrDefault(item.Id));
            if (Frame.RealTime - frameStart < backgroundSecPerFrame)
                continue;
            yield return null;
            frameStart = Frame.RealTime;
        }

        if (TutorialHintType.MapLoadedEventPosted.IsCompleted())
            yield break;
        TutorialHintType.MapLoadedEventPosted.MakeCompleted();
        AnalyticsController.TrackEvent(TrackTutorialMode.ForceTutorialGroup, MetricaKeys.tutMapLoadedAfter);
    }

    /// <summary>All that the rules have within reach, by id, with where it stands in the scene.</summary>
    private Dictionary<int, (IVisualMapItem Item, Vector3 Pos)> FindItems()
    {
        var found = new Dictionary<int, (IVisualMapItem, Vector3)>();
        foreach (var quad in Map.AllQuads.Where(IsVisibleQuad))
        {
            var centre = ScenePos(quad.Position);
            foreach (var item in ItemsOf(quad.Dynamic))
                Add(item, centre + item.Position.ToEngineVector().ToX0Z());
        }

        foreach (var creature in Map.GlobalCreatures)
            Add(creature, ScenePos(creature.Position));
        return found;

        void Add(IVisualMapItem item, Vector3 pos)
        {
            var settings = StaticData.S.Settings;
            int reach = item.ShouldBeHiddenOutsideOfVisibilityArea ? settings.MaxVisibleDistance : settings.MaxSearchDistance;
            if (item.CanCreateView && IsOpenHere(item) && GroundDistance(PlayerPos, pos) <= reach)
                found[item.Id] = (item, BesidePortal(FindRoom(pos)));
        }
    }

    private void RemovePlaces(Predicate<PlacePoint> isGone)
    {
        if (SelectedPlace != null && isGone(SelectedPlace))
            CameraZoomOut(instant: true, resumeUserEvents: false);
        foreach (var place in places.FindAll(isGone))
            place.Destroy();
        places.RemoveAll(isGone);
    }

    private void Show(IVisualMapItem item, Vector3 pos, PlacePoint? place)
    {
        if (place is not { IsAlive: true })
            places.Add(place = new PlacePoint(pos));
        place.WorldPos = pos;
        place.UpdateView(item);
    }
}
