using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Platform;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <summary>
/// A real place with something in it: a boss, a chest or a creature, which its panel tells of, or a find that one tap takes. A used place rests
/// for a while.
/// </summary>
public sealed class PointOfInterestMapView : BaseMapItemView<MapPointOfInterestInfo, MapPointOfInterestData, PointOfInterestView>
{
    private bool isCollectionInProgress;
    private bool wasReady;

    public override bool CanInteract => base.CanInteract && !isCollectionInProgress;

    public override float MinInteractionDistance =>
        Client.S.Profile.CalcCatchingDistance() + StaticData.S.Settings.CreatureAndChestInteractionRadius;

    public override bool UsesImmediateInteraction => Data?.LogicalType == PointOfInterestLogicalType.ClickableItem;

    public override bool ShouldBeRotatedBeforeImmediateInteraction => true;

    private bool IsReady => GameplayTime.UtcTicks >= Info!.CooldownEndTimeUTC;

    public override void Viewed(PlacePoint placePoint)
    {
        if (Data == null)
            return;
        if (!UsesImmediateInteraction)
        {
            AnalyticsController.TrackEvent(MetricaKeys.poiWindowOpen, new AnalyticsParam(MetricaKeys.type, Data.LogicalType));
        }
        else if (IsReady && Data.IsVisibleByLevel(ClientProfile.S.Progress.Level))
        {
            AnalyticsController.TrackEvent(MetricaKeys.poiClicked);
            ObtainPOIClickableItemAsync(Data).RunInParrallel(configureAwait: true);
        }
        else
        {
            TopPanelOverlay.S?.Refuse(Data.LocAddDescription);
        }
    }

    public override void OnBeforeDestroyed()
    {
        Unsubscribe();
        base.OnBeforeDestroyed();
    }

    protected override MapPointOfInterestData? FindData(MapPointOfInterestInfo info)
    {
        var data = StaticData.S.GetPOIData(info.Type, allowUnusedTypeProcessing: true);
        if (data == null)
            Log.LogError($"Cannot get POI data by POI type {info.Type}");
        return data;
    }

    protected override PointOfInterestView? SpawnModel(MapPointOfInterestData data) => GlobalSettings.S.SpawnPointOfInterest(data, Place.ObjectRef);

    protected override void OnModelCreated(MapPointOfInterestData data, PointOfInterestView model)
    {
        Place.SetPointOfInterestCollder(model.PlaceCollider, data.HintHeightOffset);
        UpdateState();
        CreateHint();
        Client.S.GameEvents.OnPlayerLevelUp += OnPlayerLevelUp;
    }

    protected override void UpdateState()
    {
        if (isCollectionInProgress || !Model.IsAlive())
            return;
        wasReady = IsReady;
        Model.IsVisible = wasReady || !UsesImmediateInteraction;
        Model.SetEffectState(wasReady);
        base.UpdateState();
    }

    /// <summary>It comes back when its rest is over.</summary>
    protected override void OnUpdate()
    {
        if (!wasReady && Model != null && IsReady)
            UpdateState();
    }

    protected override void OnDestroy()
    {
        Unsubscribe();
        base.OnDestroy();
    }

    private async Task ObtainPOIClickableItemAsync(MapPointOfInterestData data)
    {
        if (!StaticData.S.ClickableItems.ContainsKey(data.EntityId))
        {
            Log.LogError($"Cannot get POI clickable item data by id {data.EntityId}");
            return;
        }

        isCollectionInProgress = true;
        try
        {
            var rewards = await Client.S.Profile.ObtainPointOfInterestClickableItemAsync(Info!);
            AnalyticsController.TrackEvent(
                MetricaKeys.poiResult, new(MetricaKeys.type, data.LogicalType), new(MetricaKeys.result, rewards != null));
            if (rewards == null || !Model.IsAlive())
                return;
            UpdateHint();
            Model.SetEffectState(false);
            await Model.ShowCollectedAsync(rewards);
        }
        finally
        {
            isCollectionInProgress = false;
            UpdateState();
        }
    }

    private void Unsubscribe() => Client.S?.GameEvents.OnPlayerLevelUp -= OnPlayerLevelUp;

    private void OnPlayerLevelUp(PlayerLevelUpEvent ev) => UpdateState();
}
