using LibCore.Running;
using OrvikClient.Helpers;

namespace OrvikClient.Map;

/// <summary>Puts things on the map and takes them away.</summary>
public sealed partial class MapPlaceManager : Singleton<MapPlaceManager>
{
    private static readonly PerGame<bool> IsSpawnDisabled = new(() => false);

    private readonly float distanceScale = 1;

    /// <summary>Nothing new appears while it is set.</summary>
    public static bool DisableMapObjectsSpawn
    {
        get => IsSpawnDisabled.Value;
        set => IsSpawnDisabled.Value = value;
    }

    /// <summary>What the player has tapped on, while its panel is open.</summary>
    public PlacePoint? SelectedPlace { get; private set; }

    public void StopAll()
    {
    }

    public void ShowPlace(PlacePoint obj) => SelectedPlace = obj;

    public void ShowAllPlaces() => SelectedPlace = null;

    public void ResetLastUpdatedLocation()
    {
    }

    public void UpdateGeneratedPlaces()
    {
    }

    public void TryUpdateCurrentPortal(Vector3 characterPos)
    {
    }

    public void TryUpdateCurrentPortalByTime()
    {
    }

    public void TryUpdateCurrentContractDeliveryReceiver(Vector3 characterPos)
    {
    }

    public void UpdatePortalPlacePoint()
    {
    }

    public void UpdateContractDeliveryReceiverPlacePoint()
    {
    }

    public void DestroyCurrentDeliveryReceiver()
    {
    }
}
