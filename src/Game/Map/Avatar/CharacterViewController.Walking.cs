using LibCore.Running;
using OrvikClient.App;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <content>The way to a new place, and what it costs.</content>
public sealed partial class CharacterViewController
{
    private const float Arrived = 0.001f;

    /// <summary>Seconds from standing to walking and back.</summary>
    private const float StartSeconds = 0.35f;

    /// <summary>Metres a second: nobody creeps the last centimetres.</summary>
    private const float SlowestStep = 0.4f;

    private static readonly PerGame<bool> EventSentInThisSession = new(() => false);

    /// <summary>The legs go on for so long after the last step.</summary>
    private readonly float walkAnimationTimeout = 0.25f;

    /// <summary>Degrees a second.</summary>
    private readonly float rotationSpeed = 360;

    /// <summary>Following the device: metres that are no move, and those that are a leap.</summary>
    private readonly float minOffsetPos = 1;
    private readonly float maxOffsetPos = 150;

    /// <summary>The speed, in metres a second, that the walking clip is made for.</summary>
    private readonly float walkClipSpeed = 6.5f;

    private readonly MapClickView? movementTargetView;
    private readonly MapClickView? movementTargetViewStoneWorld;
    private readonly MapRenderLayer? clickRenderLayer;

    private Vector3 targetPosition;
    private bool canMoving = true;
    private bool isOriginSet;
    private MovementData? currentMovement;
    private MovementType desiredMovementType;
    private float movementSpeed;
    private float speed;
    private float currentMovementTimePeriodSeconds;
    private bool isNoEnergyMode;
    private bool isNoEnergyNotified;
    private float walkTime;
    private float totalWalkTime;

    public bool IsMoving => currentMovement != null || Tween.IsRunning(Node);

    private static MapLayerData Layer => StaticData.S.MapLayers[MapLocationController.S?.MapLayer ?? ClientProfile.S.CurrentWorld];

    private static ClientProfileController Player => Client.S.Profile;

    /// <summary>Ends the walk where the player is.</summary>
    /// <param name="resetPosition">He is meant to be there, and not on his way.</param>
    public void DisableMoving(bool resetPosition)
    {
        canMoving = false;
        if (currentMovement != null && MapLocationController.S is { } location)
        {
            location.SetManualPosition(CurrentPosition, fastMovement: false);
            if (resetPosition)
                location.ForcePosition(CurrentPosition);
        }

        DoEndMovement();
        Tween.Kill(Node);
        Tween.Kill(characterRef);
        if (CharacterView is { IsWalking: true } view)
            view.StopWalkAnimation();
    }

    public void EnableMoving() => canMoving = true;

    protected override void OnUpdate()
    {
        if (currentMovement == null)
            return;
        UpdateCurrentMovementParams();
        if (isNoEnergyMode)
        {
            DoEndMovement();
            return;
        }

        float seconds = Frame.Delta;
        walkTime += seconds;
        CountTowardsHint(seconds);
        var next = Step(seconds);
        Node.LocalPosition = next;
        UpdateAllPositions(next);
        CharacterView?.UpdateWalkTimeout(walkAnimationTimeout);
        CharacterView?.WalkSpeed = Math.Max(0.5f, speed / walkClipSpeed);
        if (Vector3.Distance(next, targetPosition) > Arrived)
            ApplyMovementPrice();
        else
            DoEndMovement();
    }

    /// <summary>The player gets going, walks, and slows down before he arrives.</summary>
    private Vector3 Step(float seconds)
    {
        var way = targetPosition - Node.LocalPosition;
        float left = way.Length(), acceleration = movementSpeed / StartSeconds;
        speed = Math.Min(speed + acceleration * seconds, Math.Min(movementSpeed, MathF.Sqrt(2 * acceleration * left) + SlowestStep));
        float step = speed * seconds;
        return step >= left ? targetPosition : Node.LocalPosition + way * (step / left);
    }

    private void S_OnAfterLocationChanged(Coordinates? c, MovementType movementType)
    {
        if (c == null || !canMoving)
            return;
        targetPosition = c.convertCoordinateToVector(0);
        bool followsDevice = MapLocationController.S?.IsGPSLocationMode == true;
        float distance = Vector3.Distance(targetPosition, CurrentPosition);
        float leap = followsDevice ? maxOffsetPos : StaticData.S.Settings.MaxVisibleDistance * 2;
        if (!isOriginSet || movementType == MovementType.Instant || distance > leap)
        {
            isOriginSet = true;
            PlaceAt(targetPosition);
            return;
        }

        if (distance <= (followsDevice ? minOffsetPos : 0))
            return;
        Tween.Kill(Node);
        UpdateAllPositions(CurrentPosition);
        if (CharacterView is { IsIdle: true } view)
            view.StartWalkAnimation(walkAnimationTimeout);
        if (followsDevice)
            GlideTo(targetPosition);
        else
            WalkTo(movementType);
        TurnTo(targetPosition - CurrentPosition);
    }

    private void PlaceAt(Vector3 position)
    {
        if (CharacterView is { IsWalking: true } view)
            view.StopWalkAnimation();
        Tween.Kill(Node);
        Node.LocalPosition = position;
        DoEndMovement();
        UpdateAllPositions(position);
    }

    private void GlideTo(Vector3 position)
    {
        currentMovement = null;
        Node.MoveTo(position, StaticData.S.MapLayers[MapLayerType.Ground].GPSMovementTime).OnStep(() =>
        {
            UpdateAllPositions(CurrentPosition);
            CharacterView?.UpdateWalkTimeout(walkAnimationTimeout);
        });
    }

    private void WalkTo(MovementType movementType)
    {
        desiredMovementType = movementType;
        currentMovement = null;
        UpdateCurrentMovementParams();
        PauseEnergy(true);
        bool isStoneWorld = MapLocationController.S?.MapLayer == MapLayerType.StoneWorld;
        var (shown, other) = isStoneWorld ? (movementTargetViewStoneWorld, movementTargetView) : (movementTargetView, movementTargetViewStoneWorld);
        other?.Owner.SetActive(false);
        if (shown == null)
            return;
        shown.Node.Position = targetPosition;
        shown.Owner.SetActive(true);
        shown.RenderLayer = clickRenderLayer;
        shown.Play();
    }

    private void TurnTo(Vector3 direction)
    {
        direction.Y = 0;
        if (!rotationEnabled || direction.Length() <= Arrived)
            return;
        Tween.Kill(characterRef);
        var wanted = Rotation.Look(direction);
        characterRef.TurnTo(wanted, Rotation.Angle(characterRef.LocalRotation, wanted) / rotationSpeed).Eased(Ease.OutQuad);
    }

    private void UpdateCurrentMovementParams()
    {
        if (MapLocationController.S is not { IsGPSLocationMode: false } location)
            return;
        var layer = Layer;
        isNoEnergyMode = GameManager.S?.IsVIPModeActive() != true && layer.EnergyType is { } energy && ClientProfile.S.GetResource(energy) < 1;
        bool isGround = location.MapLayer == MapLayerType.Ground;
        movementSpeed = isNoEnergyMode ? Player.CalcNoEnergyStoneWorldSpeed() : isGround ? Player.CalcHumanWorldSpeed() : Player.CalcStoneWorldSpeed();
        var preset = isNoEnergyMode ? layer.NoEnergy : desiredMovementType == MovementType.Fast ? layer.Fast : layer.Normal;
        if (isNoEnergyMode && !isNoEnergyNotified && desiredMovementType != MovementType.Instant)
        {
            TopPanelOverlay.S?.Refuse(LocKeys.mapMovementNoEnergy, UIGlobals.S?.MapMovementNoEnergyColor);
            isNoEnergyNotified = true;
        }

        var settings = StaticData.S.RemoteGameData.Settings;
        currentMovementTimePeriodSeconds = isGround ? settings.GroundLayerMovementTimePeriodSeconds : settings.StoneWorldLayerMovementTimePeriodSeconds;
        if (preset == currentMovement || desiredMovementType == MovementType.Instant)
            return;
        if (!isNoEnergyMode)
            isNoEnergyNotified = false;
        currentMovement = preset;
        Tween.Kill(Node);
    }

    /// <summary>Every whole period of walking costs; what is left counts with the next walk.</summary>
    private void ApplyMovementPrice()
    {
        if (currentMovement is not { } movement || currentMovementTimePeriodSeconds <= 0 || walkTime < currentMovementTimePeriodSeconds)
            return;
        int periods = (int)(walkTime / currentMovementTimePeriodSeconds);
        walkTime -= periods * currentMovementTimePeriodSeconds;
        SpendMovementPointsAsync(movement, periods).RunInParrallel(configureAwait: true);
    }

    private async Task SpendMovementPointsAsync(MovementData movement, int periods)
    {
        if (!await Player.SpendMovementPointsAsync(movement, periods) || EventSentInThisSession.Value)
            return;
        EventSentInThisSession.Value = true;
        AnalyticsController.TrackEvent(
            MetricaKeys.worldNoEnergyIn, new(MetricaKeys.world, ClientProfile.S.CurrentWorld), new(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level));
    }

    private void DoEndMovement()
    {
        ApplyMovementPrice();
        targetPosition = CurrentPosition;
        (currentMovement, speed, desiredMovementType) = (null, 0, MovementType.Instant);
        PauseEnergy(false);
        movementTargetView?.Owner.SetActive(false);
        movementTargetViewStoneWorld?.Owner.SetActive(false);
    }

    /// <summary>Nobody recovers while he walks.</summary>
    private static void PauseEnergy(bool isPaused)
    {
        if (Layer.EnergyType is { } energy)
            Player.SetRestorePaused(energy, isPaused);
    }

    private void UpdateAllPositions(Vector3 position)
    {
        MapLocationController.S?.ActualPosition = Coordinates.convertVectorToCoordinates(position);
        radarView.OnPositionUpdated();
        OnPositionUpdated?.Invoke(position);
    }

    private void S_OnGPSPermissionChanged() => totalWalkTime = 0;

    /// <summary>Whoever walks much by hand hears once that the map can follow him, or how to let it.</summary>
    private void CountTowardsHint(float seconds)
    {
        bool isAllowed = MapLocationController.S?.GPSPermissionStatus == PermissionResultType.PERMISSION_GRANTED;
        bool isCompleted = isAllowed ? TutorialHintType.GPSLinkButton.IsCompleted() : TutorialHintType2.MapMovement.IsCompleted();
        if (MapLocationController.S?.MapLayer != MapLayerType.Ground || isCompleted || !TopPanelOverlay.CanShowTutorialMessage())
            return;
        totalWalkTime += seconds;
        if (totalWalkTime < StaticData.S.Settings.MapMovementHintSeconds || WindowManager.S?.GetWindow<MainWindow>()?.GPSLinkButton is not { } button)
            return;
        totalWalkTime = 0;
        TutorialOverlay.S?.ShowHintFor(
            button,
            Localizer.Get(isAllowed ? LocKeys.GPSLinkButtonHint : LocKeys.mapMovementHint),
            TutorialOverlay.HintSide.Top,
            isAllowed ? TutorialHintType.GPSLinkButton : 0,
            isAllowed ? 0 : TutorialHintType2.MapMovement,
            completeOnShow: true,
            heightOffset: isAllowed ? 40 : 20);
    }
}
