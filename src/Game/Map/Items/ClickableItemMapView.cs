using OrvikClient.Data;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.Platform;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <summary>A small find that lies about.</summary>
public sealed class ClickableItemMapView : BaseClickableItemMapView<MapClickableItemInfo, ClickableItemData, ClickableItemView>
{
    protected override async Task<RewardList?> ObtainAsync(MapClickableItemInfo info)
    {
        var rewards = await Client.S.Profile.ObtainClickableItemAsync(info);
        if (rewards != null)
            AnalyticsController.TrackEvent(MetricaKeys.obtainedClickableItem, new AnalyticsParam(MetricaKeys.dataId, info.Id));
        return rewards;
    }

    protected override ClickableItemData? FindData(MapClickableItemInfo info)
    {
        if (!StaticData.S.ClickableItems.TryGetValue(info.DataRef, out var data))
            Log.LogError($"Cannot load clickable item data #{info.DataRef}");
        return data;
    }

    protected override ClickableItemView? SpawnModel(ClickableItemData data)
    {
        var parameters = GlobalSettings.S.ClickableItems[data];
        var item = parameters == null ? null : GlobalSettings.S.SpawnClickableItem(parameters, Place.ObjectRef);
        item?.Node.SetLocalScale(parameters!.mapScale);
        return item;
    }

    protected override void OnModelCreated(ClickableItemData data, ClickableItemView model)
    {
        base.OnModelCreated(data, model);
        MapPlaceManager.S.PlayAppearFx(Place.ObjectRef);
    }

    protected override void Leave(ClickableItemView model) => MapPlaceManager.S.OrNone()?.PlayDisappearFxAndDelete(model);
}
