using System.Collections;
using OrvikClient.Data;
using OrvikClient.Helpers;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <summary>A chest to be opened from its panel.</summary>
public sealed class ChestMapView : BaseMapItemView<MapChestInfo, ChestData, ChestView>
{
    public override bool TutorialMarkerVisible => Info is { IsOpened: false };

    public override bool IsPointOfInterest => Info is { IsOpened: false };

    /// <summary>Shows it open or closed, unless the player is just opening it.</summary>
    public void UpdateOpenedState()
    {
        if (Model.IsAlive() && IsRootVisible && !IsSelected)
            Model.SetOpenedState(Info!.IsOpened);
    }

    /// <summary>Ends when the lid is open.</summary>
    public IEnumerator OpenAsync()
    {
        if (Model.IsAlive())
            yield return Model.OpenAsync();
    }

    public override void UpdateView(IVisualMapItem info)
    {
        base.UpdateView(info);
        UpdateOpenedState();
    }

    protected override ChestData? FindData(MapChestInfo info)
    {
        if (!StaticData.S.Chests.TryGetValue(info.DataRef, out var data))
            Log.LogError($"Cannot load chest data #{info.DataRef}");
        return data;
    }

    protected override ChestView? SpawnModel(ChestData data)
    {
        var parameters = GlobalSettings.S.Chests[data];
        var chest = parameters == null ? null : GlobalSettings.S.SpawnChest(parameters, Place.ObjectRef);
        chest?.Node.SetLocalScale(parameters!.mapScale);
        return chest;
    }

    protected override void OnModelCreated(ChestData data, ChestView model)
    {
        model.SetOpenedState(Info!.IsOpened);
        if (!Info.IsOpened)
            MapPlaceManager.S.PlayAppearFx(Place.ObjectRef);
        CreateHint();
        Place.SetChestCollider();
    }

    protected override void UpdateState()
    {
        if (Model.IsAlive() && IsRootVisible)
        {
            if (IsSelected)
                Model.SetDetailView();
            else
                Model.SetSimpleView();
        }

        base.UpdateState();
    }

    protected override void Leave(ChestView model) => MapPlaceManager.S.OrNone()?.PlayDisappearFxAndDelete(model);
}
