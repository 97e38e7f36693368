using OrvikClient.Data;
using OrvikClient.Figures;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <summary>Somebody who has work for the player.</summary>
public sealed class ContractGiverMapView : BaseCharacterMapView<MapContractGiverInfo, ContractGiverData>
{
    public override float MinInteractionDistance => Client.S.Profile.CalcCatchingDistance();

    public override void Viewed(PlacePoint placePoint) => AnalyticsController.TrackEvent(MetricaKeys.contractGiverWindowOpen);

    public override void OnBeforeDestroyed()
    {
        Unsubscribe();
        base.OnBeforeDestroyed();
    }

    protected override ContractGiverData? FindData(MapContractGiverInfo info)
    {
        if (!StaticData.S.ContactGivers.TryGetValue(info.DataRef, out var data))
            Log.LogError($"Cannot load contract giver data #{info.DataRef}");
        return data;
    }

    protected override CharacterView? SpawnModel(ContractGiverData data)
    {
        var giver = Spawn(GlobalSettings.S.LoadContractGiverView(data.PrefabName), data.MapScale);
        if (giver == null)
            Log.LogError($"Failed to load contract giver prefab {data.PrefabName}!");
        giver?.SetVisibleMagicWand(false);
        return giver;
    }

    protected override void OnModelCreated(ContractGiverData data, CharacterView model)
    {
        ShowFx(UIGlobals.S?.contractGiverFx);
        CreateHint();
        if (!Info!.PreventSpawnFX)
            MapPlaceManager.S.PlayAppearFx(Place.ObjectRef);
        Place.SetContractGiverCollider(data.HintHeightOffset);
        Client.S.GameEvents.OnProfileUpdated += GameEvents_OnProfileUpdated;
    }

    protected override void OnDestroy()
    {
        Unsubscribe();
        base.OnDestroy();
    }

    private void Unsubscribe() => Client.S?.GameEvents.OnProfileUpdated -= GameEvents_OnProfileUpdated;

    private void GameEvents_OnProfileUpdated(ProfileUpdateFlags changes)
    {
        if (changes.HasFlag(ProfileUpdateFlags.Contracts))
            UpdateHint();
    }
}
