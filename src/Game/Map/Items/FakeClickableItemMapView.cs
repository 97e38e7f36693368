using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.Platform;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <summary>What the player's pet has dug up. It waits for a while and as long as the player stays near.</summary>
public sealed class FakeClickableItemMapView : BaseClickableItemMapView<MapFakeClickableItemInfo, PetDigItemData, PetDigItemView>
{
    private float timer;

    protected override async Task<RewardList?> ObtainAsync(MapFakeClickableItemInfo info)
    {
        var rewards = await Client.S.Profile.ObtainFakeClickableItemAsync(info);
        if (rewards != null)
            AnalyticsController.TrackEvent(MetricaKeys.dragonClickItem);
        return rewards;
    }

    /// <summary>The record names what it holds; they all look the same.</summary>
    protected override PetDigItemData? FindData(MapFakeClickableItemInfo info)
    {
        var data = StaticData.S.PetDigItems.Values.FirstOrDefault();
        if (data == null)
            Log.LogError($"Cannot load clickable item data #{info.DataRef}");
        return data;
    }

    protected override PetDigItemView? SpawnModel(PetDigItemData data) => GlobalSettings.S.SpawnPetDigItem(data, Place.ObjectRef);

    protected override void OnUpdate()
    {
        timer += Frame.Delta;
        if (Data != null && CanDelete && (timer >= Data.LifeTimeSec || Vector3.Distance(Node.Position, MapPlaceManager.PlayerPos) > Data.LifeDistance))
            Owner.Destroy();
    }
}
