using OrvikClient.Helpers;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <content>Whether it is near enough to be seen, and what is seen of it.</content>
public sealed partial class PlacePoint
{
    /// <summary>Makes the view of a thing that has come near and takes that of one that is too far away.</summary>
    public void UpdateVisibility()
    {
        if (!IsAlive || MapPlaceManager.S is not { } manager)
            return;
        DistanceFromPlayer = Vector2.Distance(MapPlaceManager.PlayerPos.ToXZ(), WorldPos.ToXZ());
        if (Info is not { CanCreateView: true } || DistanceFromPlayer > StaticData.S.Settings.MaxVisibleDistance || !MapPlaceManager.IsOpenHere(Info))
        {
            DeleteView();
            return;
        }

        TryCreateView();
        if (View is not { } view)
            return;
        bool isSelected = manager.SelectedPlace == this;
        placeView!.RootVisible = rootVisible && (isSelected || !manager.HasSelection);
        placeView.GroundBgVisible = !manager.HasSelection;
        view.UpdateVisibility(placeView.RootVisible, isSelected);
        UpdateTutorialMarker();
    }

    /// <summary>True when there was no view yet.</summary>
    public bool TryCreateView()
    {
        if (placeView.IsAlive() || Info == null)
            return false;
        if (ViewOf(Info) is not { } kind)
        {
            Log.LogError($"Unknown object type {Info.GetType().Name}");
            return false;
        }

        try
        {
            CreateView(kind, Info);
            return true;
        }
        catch (Exception ex)
        {
            // Half a view could be seen, but not tapped on. It is made anew when the player walks on.
            Log.LogError(ex);
            placeView.OrNone()?.Owner.Destroy();
            (placeView, itemView) = (null, null);
            return false;
        }
    }

    /// <summary>Nothing happens while the view refuses, as an item does that is being collected.</summary>
    public void DeleteView()
    {
        if (View is { CanDelete: false })
            return;
        if (View is { } view)
        {
            placeView!.OnClick -= OnClick;
            view.OnBeforeDestroyed();
            placeView.Owner.Destroy();
        }

        (placeView, itemView) = (null, null);
    }

    private void CreateView(Type kind, IVisualMapItem info)
    {
        placeView = MapPlaceManager.S.PlacePrefab.Instantiate(MapPlaceManager.S.Node);
        placeView.Point = this;
        placeView.ResetPRS();
        placeView.Node.LocalPosition = WorldPos;
        placeView.Owner.SetActive(true);
        itemView = (IMapItemView)placeView.Owner.AddComponent(kind);
        itemView.Init(placeView, info);
        placeView.CameraPlace.cameraTargetRef.Position += Vector3.UnitY * itemView.GetCameraTargetPosHeightOffset();
        if (Id > 0)
            placeView.SetRandomDirection();
        placeView.OnClick += OnClick;
    }

    private static Type? ViewOf(IVisualMapItem info) => info switch
    {
        MapCreatureInfo or MapGlobalCreatureInfo => typeof(CreatureMapView),
        MapBossInfo => typeof(BossMapView),
        MapContractGiverInfo => typeof(ContractGiverMapView),
        MapContractDeliveryReceiverInfo => typeof(ContractDeliveryReceiverMapView),
        MapChestInfo => typeof(ChestMapView),
        MapDuelistInfo => typeof(DuelistMapView),
        MapPortalInfo => typeof(PortalMapView),
        MapClickableItemInfo => typeof(ClickableItemMapView),
        MapPointOfInterestInfo => typeof(PointOfInterestMapView),
        MapMineShaftInfo => typeof(MineShaftMapView),
        MapFakeClickableItemInfo => typeof(FakeClickableItemMapView),
        _ => null,
    };
}
