using LibCore.Running;
using OrvikClient.App;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <content>What the rules' map does not know of: the portal, who waits for a delivery, finds of the pet, and the things of the first steps.</content>
public sealed partial class MapPlaceManager
{
    /// <summary>Metres round the portal that other things leave free.</summary>
    private const float PortalRoom = 8;

    /// <summary>Where each world's portal was last. It stays there while the player catches and fights, and until he leaves it behind.</summary>
    private static readonly PerGame<Dictionary<MapLayerType, Coordinates>> PortalPlaces = new(() => []);

    /// <summary>Degrees to both sides of the camera's direction within which a receiver waits.</summary>
    private readonly Range deliveryReceiverSectorAngleRange = new(-15, 15);

    /// <summary>Degrees that each try turns the portal's direction by.</summary>
    private readonly Range portalAppearanceAngle = new(10, 30);

    private readonly Range digAngle = new(0, 60);

    /// <summary>After the player's last step.</summary>
    private readonly float portalSpawnTimeSec = 1;

    /// <summary>The boss whom a new player is shown.</summary>
    private Vector3? shownPlace;

    private PlacePoint? portalPlacePoint;
    private float? portalSpawnTime;
    private int debugId = -1;

    /// <summary>There is another receiver, or none.</summary>
    [field: NotCopied]
    public event Action<PlacePoint?>? OnDeliveryReceiverPlacePointChanged;

    [NotCopied]
    public PlacePoint? DeliveryReceiverPlacePoint { get; private set; }

    private PortalData? CurrentPortal =>
        portalPlacePoint?.Info is { } info ? StaticData.S.Portals.GetValueOrDefault(info.DataRef) : null;

    /// <summary>Opens the world's portal near the player when there is none or the player has left it behind.</summary>
    public void TryUpdateCurrentPortal(Vector3 characterPos)
    {
        if (TutorialManager.TutorialActive)
            return;
        var data = CurrentPortal;
        if (data?.VisibleInMapLayerType != CurrentLayer)
            data = StaticData.S.Portals.Values.FirstOrDefault(x => x.VisibleInMapLayerType == CurrentLayer);
        else if (!IsLeftBehind(portalPlacePoint!.WorldPos, data, characterPos))
            return;
        if (data == null)
            return;
        DestroyCurrentPortal();
        var known = PortalPlaces.Value.GetValueOrDefault(CurrentLayer)?.convertCoordinateToVector(0);
        if (known is not { } place || IsLeftBehind(place, data, characterPos))
        {
            if (Map3D.S is { IsTownThere: false })
            {
                // Nobody knows yet where the houses are.
                portalSpawnTime = Frame.Time;
                return;
            }

            place = GetNewPortalPos(data, characterPos);
            PortalPlaces.Value[CurrentLayer] = Coordinates.convertVectorToCoordinates(place);
        }

        portalPlacePoint = Put(new MapPortalInfo { DataRef = data.DataId }, place);
    }

    /// <summary>The player has made a step: a portal left behind closes, and another one opens when he stands.</summary>
    public void TryUpdateCurrentPortalByTime()
    {
        if (TutorialManager.TutorialActive)
            return;
        if (CurrentPortal is { } data && IsLeftBehind(portalPlacePoint!.WorldPos, data, PlayerPos))
            DestroyCurrentPortal();
        portalSpawnTime = Frame.Time + portalSpawnTimeSec;
    }

    public void UpdatePortalPlacePoint() => portalPlacePoint?.UpdateVisibility();

    public void UpdateContractDeliveryReceiverPlacePoint() => DeliveryReceiverPlacePoint?.UpdateVisibility();

    /// <summary>Whoever waits for the player's delivery stands ahead of the camera.</summary>
    public void TryUpdateCurrentContractDeliveryReceiver(Vector3 characterPos)
    {
        if (TutorialManager.TutorialActive)
            return;
        DestroyCurrentDeliveryReceiver();
        if (FindDelivery() is not { } template)
            return;
        var place = GetRandomDeliveryTakerPos(characterPos, template.DeliveryTakerMinDistance, template.DeliveryTakerMaxDistance);
        DeliveryReceiverPlacePoint = Put(new MapContractDeliveryReceiverInfo { DataRef = template.DataId }, place);
        OnDeliveryReceiverPlacePointChanged?.Invoke(DeliveryReceiverPlacePoint);
    }

    public void DestroyCurrentDeliveryReceiver()
    {
        if (DeliveryReceiverPlacePoint == null)
            return;
        DeliveryReceiverPlacePoint.Destroy();
        DeliveryReceiverPlacePoint = null;
        OnDeliveryReceiverPlacePointChanged?.Invoke(null);
    }

    /// <summary>Where a pet goes to dig.</summary>
    public Vector3 GetNewClickableItemFirstPos(Vector3 characterPos, RangeF digDistance) =>
        FindFreePos(characterPos, digAngle, () => RandomExtensions.RandomFloat(digDistance.min, digDistance.max));

    /// <summary>What a pet has found; it goes by itself when nobody takes it.</summary>
    public FakeClickableItemMapView? SpawnCurrentFakeClickableItem(Vector3 position) => StaticData.S.ClickableItems.Values.FirstOrDefault() is { } data
        ? Put(new MapFakeClickableItemInfo { DataRef = data.DataId }, position).GetView<FakeClickableItemMapView>()
        : null;

    public ChestMapView? SpawnTutorialChest(int instanceId, long dataRef, Vector3 position) =>
        PutForTutorial(new MapChestInfo { Id = instanceId, DataRef = dataRef }, position).GetView<ChestMapView>();

    public void DestroyTutorialChest(ChestMapView v) => RemovePlaces(x => x.Id == v.Info?.Id);

    public CreatureMapView? SpawnTutorialCreature(int instanceId, long dataRef, Vector3 position) =>
        PutForTutorial(new MapCreatureInfo { Id = instanceId, DataRef = dataRef }, position).GetView<CreatureMapView>();

    /// <summary>Each one 10 metres further away, and 30 degrees further round.</summary>
    public void Debug_SpawnCreature(int dataId)
    {
        var place = PlayerPos + Vector3.Transform(new Vector3(-10 * debugId, 0, 0), Rotation.FromEuler(0, -30 * debugId, 0));
        debugPlaces.Add(Put(new MapCreatureInfo { Id = debugId, DataRef = dataId, QuadId = -1 }, place));
        debugId--;
    }

    /// <summary>What the player has promised to bring to somebody in this world.</summary>
    private static ContractTemplateData? FindDelivery() =>
        ClientProfile.S.Contracts.Contracts.FirstOrDefault() is { } contract
        && StaticData.S.ContractTemplates.GetValueOrDefault(contract.TemplateDataRef) is { Type: ContractTypes.Delivery } template
        && template.MapLayerRefs.Contains(CurrentLayer)
            ? template
            : null;

    /// <summary>A portal that the player sees stays, however far he has gone.</summary>
    private static bool IsLeftBehind(Vector3 portal, PortalData data, Vector3 characterPos)
    {
        float distance = GroundDistance(portal, characterPos);
        return distance > StaticData.S.Settings.MaxVisibleDistance
            || (distance > data.MaxVisibleDistance && !MapEnvironmentController.S.MainCamera.PointInFrustum(portal));
    }

    private static PlacePoint Put(MapItemInfo info, Vector3 position)
    {
        info.PositionIndex = -1;
        var place = new PlacePoint(position);
        place.UpdateView(info);
        return place;
    }

    /// <summary>They are there for the player, and look at him.</summary>
    private PlacePoint PutForTutorial(MapItemInfo info, Vector3 position)
    {
        var place = Put(info, position);
        places.Add(place);
        place.ObjectRef?.LookAt(PlayerPos);
        return place;
    }

    /// <summary>What would stand in the portal stands beside it, and in no house there.</summary>
    private Vector3 BesidePortal(Vector3 pos)
    {
        if (portalPlacePoint is not { } portal || GroundDistance(pos, portal.WorldPos) is var distance && distance >= PortalRoom)
            return pos;
        const int Turn = 45;
        var way = (distance > 0.1f ? (pos - portal.WorldPos) / distance : Vector3.UnitX) * PortalRoom;
        for (int angle = 0; angle < 360; angle += Turn)
        {
            var place = portal.WorldPos + Vector3.Transform(way, Rotation.FromEuler(0, angle, 0));
            if (HasRoom(place))
                return place;
        }

        return portal.WorldPos + way;
    }

    /// <summary>A portal that hides whom the player is to see opens elsewhere.</summary>
    private void KeepPortalOutOfView(Vector3 place)
    {
        shownPlace = place;
        if (portalPlacePoint is not { } portal || !HidesShownPlace(portal.WorldPos))
            return;
        PortalPlaces.Value.Remove(CurrentLayer);
        DestroyCurrentPortal();
        TryUpdateCurrentPortal(PlayerPos);
    }

    /// <summary>
    /// Whether it would stand before whom the player is shown, or its name would cover his mark. The camera looks over the player's shoulder, so
    /// it is his own view that counts.
    /// </summary>
    private bool HidesShownPlace(Vector3 portal)
    {
        const float Side = 10;
        if (shownPlace is not { } shown)
            return false;
        var way = (shown - PlayerPos).ToXZ();
        float share = Math.Clamp(Vector2.Dot((portal - PlayerPos).ToXZ(), way) / Math.Max(way.LengthSquared(), 1), 0, 1);
        return GroundDistance(portal, PlayerPos + way.ToX0Z() * share) < Side;
    }

    private void DestroyCurrentPortal()
    {
        portalPlacePoint?.Destroy();
        portalPlacePoint = null;
    }

    private void UpdateCurrentPortalByTime()
    {
        if (portalSpawnTime == null || Frame.Time < portalSpawnTime)
            return;
        portalSpawnTime = null;
        TryUpdateCurrentPortal(PlayerPos);
    }

    private Vector3 GetNewPortalPos(PortalData data, Vector3 characterPos)
    {
        int attempts = StaticData.S.Settings.MapGeneration.PortalPositionSearchAttempts;
        var (nearest, farthest) = ((int)data.MinVisibleDistance, (int)data.MaxVisibleDistance);
        Vector3 place;
        do
            place = FindFreePos(characterPos, portalAppearanceAngle, () => RandomExtensions.RandomInt(nearest, farthest));
        while (--attempts > 0 && HidesShownPlace(place));
        return place;
    }

    private Vector3 GetRandomDeliveryTakerPos(Vector3 characterPos, int minDistance, int maxDistance)
    {
        float yaw = MapEnvironmentController.S.MainCamera.Node.Euler.Y;
        return FindFreePos(StaticData.S.Settings.MapGeneration.ContractDeliveryTakerPositionSearchAttempts, characterPos, () =>
        {
            float angle = yaw + RandomExtensions.RandomInt(deliveryReceiverSectorAngleRange.min, deliveryReceiverSectorAngleRange.max);
            return Vector3.Transform(Vector3.UnitZ, Rotation.FromEuler(0, angle, 0)) * RandomExtensions.RandomInt(minDistance, maxDistance);
        });
    }

    /// <summary>Begins where the camera looks and turns further to one side or the other with each try.</summary>
    private Vector3 FindFreePos(Vector3 characterPos, Range angles, Func<float> distance)
    {
        var direction = (characterPos - MapEnvironmentController.S.MainCamera.Node.Position).ToXZ();
        return FindFreePos(StaticData.S.Settings.MapGeneration.PortalPositionSearchAttempts, characterPos, () =>
        {
            int angle = RandomExtensions.RandomInt(angles.min, angles.max);
            direction = direction.Rotate(RandomExtensions.RandomBool() ? angle : -angle);
            return Vector2.Normalize(direction).ToX0Z() * distance();
        });
    }

    /// <summary>The first place tried that is free, or else the last one.</summary>
    private Vector3 FindFreePos(int attempts, Vector3 characterPos, Func<Vector3> way)
    {
        var taken = FindItems().Values.Select(x => x.Pos).ToList();
        Vector3 place;
        do
            place = FindRoom(characterPos + way());
        while (--attempts > 0 && (IsCrowded(place, taken) || !IsWide(place)));
        return place;
    }

    /// <summary>Even a gate touches no house there.</summary>
    private static bool IsWide(Vector3 place)
    {
        const float Side = 4;
        return HasRoom(place + Vector3.UnitX * Side) && HasRoom(place - Vector3.UnitX * Side)
            && HasRoom(place + Vector3.UnitZ * Side) && HasRoom(place - Vector3.UnitZ * Side);
    }

    private static bool IsCrowded(Vector3 place, IEnumerable<Vector3> taken) =>
        taken.Any(x => GroundDistance(place, x) < StaticData.S.Settings.MapGeneration.PortalMinDistance);
}
