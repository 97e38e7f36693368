using OrvikClient.Data;
using OrvikClient.Figures;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <summary>A boss, seen as the leader of its team.</summary>
public sealed class BossMapView : BaseCreatureMapView<MapBossInfo, BossData>
{
    /// <summary>The leader's species.</summary>
    public CreatureData? BossCreatureData { get; private set; }

    public override void Viewed(PlacePoint placePoint) => AnalyticsController.TrackEvent(MetricaKeys.bossWindowOpen);

    public override float GetCameraTargetPosHeightOffset() => Data?.CameraTargetPosHeightOffset ?? 0;

    protected override BossData? FindData(MapBossInfo info)
    {
        if (!StaticData.S.Bosses.TryGetValue(info.DataRef, out var data))
        {
            Log.LogError($"Cannot load boss data #{info.DataRef}");
            return null;
        }

        Client.S.Profile.UpdateBossTeam(info);

        // A pack of equals has no leader.
        if ((Array.Find(info.BossTeamGeneratedData, x => x.IsLeader) ?? info.BossTeamGeneratedData.FirstOrDefault()) is { } leader)
            BossCreatureData = StaticData.S.Creatures.GetValueOrDefault(leader.DataRef);
        if (BossCreatureData == null)
            Log.LogError("Boss creature data not found!");
        return data;
    }

    protected override CreatureView? SpawnModel(BossData data)
    {
        Parameters = BossCreatureData == null ? null : GlobalSettings.S.LoadParameters(BossCreatureData);
        return Spawn(data.MapScale);
    }

    protected override void OnModelCreated(BossData data, CreatureView model)
    {
        ShowFx(UIGlobals.S?.bossFx);
        CreateHint();
        if (!Info!.PreventSpawnFX)
            MapPlaceManager.S.PlayAppearFx(Place.ObjectRef);
        Place.SetBossCollider(model.TargetRef.Position, data.HintHeightOffset);
    }

    protected override void Leave(CreatureView model) => MapPlaceManager.S.OrNone()?.PlayDisappearFxAndDelete(model, DisapperType.Destruction);
}
