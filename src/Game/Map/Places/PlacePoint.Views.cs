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
        Try(() =>
        {
            if (View is not { } view)
                return;
            bool isSelected = manager.SelectedPlace == this;
            placeView!.RootVisible = rootVisible && (isSelected || !manager.HasSelection);
            placeView.GroundBgVisible = !manager.HasSelection;
            view.UpdateVisibility(placeView.RootVisible, isSelected);
            UpdateTutorialMarker();
        });
    }

    /// <summary>True when there was no view yet.</summary>
    public bool TryCreateView()
    {
        if (placeView.IsAlive() || Info is not { } info)
            return false;
        if (ViewOf(info) is not { } kind)
        {
            Log.LogError($"Unknown object type {info.GetType().Name}");
            return false;
        }

        return Try(() =>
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
        });
    }

    /// <summary>Nothing happens while the view refuses, as an item does that is being collected.</summary>
    public void DeleteView()
    {
        if (View is not { CanDelete: false })
            RemoveView();
    }

    /// <summary>
    /// What fails in one thing's view keeps no other off the map. Half a view could be seen, but not tapped on: it goes, and is made anew when the
    /// player walks on.
    /// </summary>
    private bool Try(Action act)
    {
        if (Log.Try(act))
            return true;
        RemoveView();
        return false;
    }

    private void RemoveView()
    {
        if (View is { } view)
            Log.Try(view.OnBeforeDestroyed);
        placeView.OrNone()?.Owner.Destroy();
        (placeView, itemView) = (null, null);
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
