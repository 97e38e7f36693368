using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Platform;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <summary>A mine shaft: guarded, empty, or working for somebody.</summary>
public sealed class MineShaftMapView : BaseMapItemView<MapMineShaftInfo, MineShaftData, MineShaftView>
{
    /// <summary>One that works for somebody else is closed.</summary>
    public override bool CanInteract => base.CanInteract
        && (Info!.State != MineShaftStates.Active || Server.S.Map.GetMineShaftState(Info.GeneratedMineShaftUID) != null);

    public override float MinInteractionDistance =>
        Client.S.Profile.CalcCatchingDistance() + StaticData.S.Settings.CreatureAndChestInteractionRadius;

    /// <summary>Those who cannot fight yet are only told so.</summary>
    public override bool UsesImmediateInteraction => !TopPanelOverlay.IsArenaAvailable();

    public override bool ShouldBeRotatedBeforeImmediateInteraction => true;

    /// <summary>Its panel is higher than others: so the mine stands higher, too.</summary>
    public override float GetCameraTargetPosHeightOffset() => -1.2f;

    public override void Viewed(PlacePoint placePoint)
    {
        AnalyticsController.TrackEvent(MetricaKeys.mineShaftWindowOpen);
        if (!TopPanelOverlay.IsArenaAvailable())
            TopPanelOverlay.S?.Refuse(LocKeys.mineShaftUnavailableWarning);
    }

    public override void OnBeforeDestroyed()
    {
        Unsubscribe();
        base.OnBeforeDestroyed();
    }

    protected override MineShaftData? FindData(MapMineShaftInfo info)
    {
        if (!StaticData.S.MineShafts.TryGetValue(info.DataRef, out var data))
            Log.LogError($"Cannot load mine shaft data #{info.DataRef}");
        return data;
    }

    protected override MineShaftView? SpawnModel(MineShaftData data) => GlobalSettings.S.SpawnMineShaft(data, Place.ObjectRef, data.MapScale);

    protected override void OnModelCreated(MineShaftData data, MineShaftView model)
    {
        Place.SetMineShaftCollder(model.PlaceCollider, data.HintHeightOffset);
        CreateHint();
        Client.S.GameEvents.OnProfileUpdated += OnProfileUpdated;
        Client.S.GameEvents.OnSecondsTick += OnSecondsTick;
    }

    protected override void UpdateState()
    {
        Model.OrNone()?.SetActiveStateEffectState(Info!.State == MineShaftStates.Active);
        base.UpdateState();
    }

    protected override void Leave(MineShaftView model) => MapPlaceManager.S.OrNone()?.PlayDisappearFxAndDelete(model);

    protected override void OnDestroy()
    {
        Unsubscribe();
        base.OnDestroy();
    }

    private void Unsubscribe()
    {
        if (Client.S is not { } client)
            return;
        client.GameEvents.OnProfileUpdated -= OnProfileUpdated;
        client.GameEvents.OnSecondsTick -= OnSecondsTick;
    }

    private void OnProfileUpdated(ProfileUpdateFlags changes)
    {
        if (changes.HasFlag(ProfileUpdateFlags.Collection))
            UpdateHint();
    }

    /// <summary>The time to the next yield moves on.</summary>
    private void OnSecondsTick()
    {
        if (Info!.State == MineShaftStates.Active)
            UpdateHint();
    }
}
