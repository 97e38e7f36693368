using System.Collections;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <content>The creatures that the player can look for: the nearest of each species that is not common.</content>
public sealed partial class MapPlaceManager
{
    private const float FirstSearchSec = 10;

    /// <summary>What lives near the player comes when he has settled. Later on a view that turns by itself would only disturb him.</summary>
    private const float LongestWaitSec = 40;

    private readonly int maxItemsAmount = 9;
    private readonly float creatureSearchUpdatePeriodSec = 120;

    private readonly List<CreatureForSearch> creaturesForSearch = new(16);

    private float creatureSearchUpdateTimer = FirstSearchSec;

    [NotCopied]
    public CreatureForSearch? CurrentCreatureForSearch { get; private set; }

    /// <summary>
    /// The one being looked for stays among them until the player is near it, also when he can see it already. Only a nearer one of its species takes
    /// its place there.
    /// </summary>
    /// <param name="withNewItems">There are others than that one.</param>
    public CreatureForSearch[] GetCreaturesForSearch(out bool withNewItems)
    {
        creaturesForSearch.Clear();
        var settings = StaticData.S.Settings;
        var creatures = Map.AllQuads.Where(IsVisibleQuad).SelectMany(x => x.Dynamic.Creatures).ToArray();
        if (CurrentCreatureForSearch is { } current)
        {
            float distance = SearchDistance(current.WorldPosition);
            if (Array.Exists(creatures, x => x.Id == current.Id) && distance >= settings.MinSearchMarkerDistance && distance <= settings.MaxSearchDistance)
            {
                current.Distance = (int)distance;
                creaturesForSearch.Add(current);
            }
            else
            {
                CurrentCreatureForSearch = null;
                SearchCreatureMarkerController.S?.Hide();
            }
        }

        withNewItems = false;
        foreach (var info in creatures)
        {
            if (creaturesForSearch.Count >= maxItemsAmount)
                break;
            withNewItems |= TryAddForSearch(info);
        }

        creaturesForSearch.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
        return [.. creaturesForSearch];
    }

    /// <summary>Begins to look for one of the list; none ends it.</summary>
    public void SetCreatureForSearch(CreatureForSearch? creature)
    {
        CurrentCreatureForSearch = creature;
        if (creature?.Data == null)
            return;
        MapEnvironmentController.S?.RotateCameraToPoint(creature.WorldPosition);
        SearchCreatureMarkerController.S?.Show(creature.WorldPosition);
        WindowManager.S?.GetWindow<MainWindow>()?.SearchCreature.StartSearchCreature(creature.Data);
        AnalyticsController.TrackEvent(
            MetricaKeys.activatedCreatureSearching,
            new(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level),
            new(MetricaKeys.creatureId, creature.Data.DataId));
    }

    /// <summary>Turns the view to the nearest creature, as soon as there is one and unless the player looks at something else already.</summary>
    public void LookAtNearestCreature() => LookAtNearest<MapCreatureInfo>();

    /// <summary>The same with a boss, for a player who has three creatures and doesn't know yet what they can do together.</summary>
    public void LookAtFirstBoss()
    {
        var progress = ClientProfile.S.Progress;
        if (progress.BossBattleWins + progress.BossBattleLosses == 0 && progress.Level < StaticData.S.Settings.MinLevelForArenaMode)
            LookAtNearest<MapBossInfo>();
    }

    private void LookAtNearest<T>()
        where T : MapItemInfo
    {
        PlacePoint? nearest = null;
        float end = Frame.Time + LongestWaitSec;
        this.StartThrowingCoroutine(Look());

        IEnumerator Look()
        {
            yield return Wait.Until(() => HasSelection || Frame.Time > end || (nearest = FindNearest<T>()) != null);
            if (HasSelection || nearest == null)
                yield break;
            if (nearest.Info is MapBossInfo)
                KeepPortalOutOfView(nearest.WorldPos);
            MapEnvironmentController.S?.RotateCameraToPoint(nearest.WorldPos);
        }
    }

    private PlacePoint? FindNearest<T>()
        where T : MapItemInfo => VisiblePlaces
        .Where(x => x.Info is T && GroundDistance(x.WorldPos, PlayerPos) <= maxSearchDist)
        .MinBy(static x => GroundDistance(x.WorldPos, PlayerPos));

    private void UpdateCreaturesForSearch()
    {
        if (MapLocationController.S?.Mode == MapGameMode.Tutorial)
            return;
        creatureSearchUpdateTimer -= Frame.Delta;
        if (creatureSearchUpdateTimer > 0)
            return;
        creatureSearchUpdateTimer = creatureSearchUpdatePeriodSec;
        GetCreaturesForSearch(out bool withNewItems);
        if (withNewItems)
            WindowManager.S?.GetWindow<MainWindow>()?.SearchCreature.TryEnableNewSearchCreatureIcon(true);
    }

    private bool TryAddForSearch(MapCreatureInfo info)
    {
        if (info.Mode is not (MapCreatureMode.Default or MapCreatureMode.PowerMeter)
            || StaticData.S.Creatures.GetValueOrDefault(info.DataRef) is not { Rarity: not CreatureRarityType.Common } data
            || creaturesForSearch.Exists(x => x.Id == info.Id)
            || places.Find(x => x.Id == info.Id) is not { } place
            || !InSearchBand(place.WorldPos, out int distance))
            return false;
        int same = creaturesForSearch.FindIndex(x => x.Data == data);
        if (same >= 0 && creaturesForSearch[same].Distance < distance)
            return false;
        var candidate = new CreatureForSearch { CreatureInfo = info, Data = data, Place = place, Distance = distance };
        if (same >= 0)
            creaturesForSearch[same] = candidate;
        else
            creaturesForSearch.Add(candidate);
        return true;
    }

    private float SearchDistance(Vector3 pos) => GroundDistance(pos, PlayerPos) * distanceScale;

    /// <summary>Too far away to be seen, but not to be found.</summary>
    private bool InSearchBand(Vector3 pos, out int distance)
    {
        var settings = StaticData.S.Settings;
        float exact = SearchDistance(pos);
        distance = (int)exact;
        return distance > 0 && exact >= settings.MaxVisibleDistance && exact <= settings.MaxSearchDistance;
    }
}
