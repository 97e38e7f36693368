using OrvikClient.Figures;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <summary>Another player's character, ready for a duel.</summary>
public sealed class DuelistMapView : BaseCharacterMapView<MapDuelistInfo, FullDuelistBattleData>
{
    public override void Viewed(PlacePoint placePoint) => AnalyticsController.TrackEvent(MetricaKeys.duelistWindowOpen);

    /// <summary>What a victory brings.</summary>
    public RewardDataList? GetRewards() => Info?.FindGroupData()?.Rewards;

    public override void OnAfterSelected() => Model.OrNone()?.StartCastAnimation(withFx: false);

    protected override FullDuelistBattleData? FindData(MapDuelistInfo info) => info.BattleData;

    protected override CharacterView? SpawnModel(FullDuelistBattleData data)
    {
        var duelist = CharacterViewController.S?.SpawnDuelist(data.BaseBattleData.Character_Data_Id, Place.ObjectRef, 1);
        if (duelist == null)
            Client.S.Profile.RemoveInvalidDuelist(Info!.ToDesc());
        return duelist;
    }

    protected override void OnModelCreated(FullDuelistBattleData data, CharacterView model)
    {
        ShowFx(UIGlobals.S?.duelistFx);
        CreateHint();
        Place.SetDuelistCollider();
        if (!Info!.PreventSpawnFX)
            MapPlaceManager.S.PlayAppearFx(Place.ObjectRef);
    }
}
