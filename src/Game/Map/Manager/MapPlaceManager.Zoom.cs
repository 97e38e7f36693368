using System.Collections;
using OrvikClient.App;
using OrvikClient.Helpers;
using OrvikClient.MainScreen;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace OrvikClient.Map;

/// <content>The camera flies to what the player has tapped on, and back.</content>
public sealed partial class MapPlaceManager
{
    private readonly float zoomTimeSec = 0.5f;
    private readonly float rotationTimeSec = 0.5f;

    /// <summary>Where the camera goes back to; there is one exactly while it is away.</summary>
    [NotCopied]
    private CameraPosition? storedPosition;

    [NotCopied]
    private Routine? cZoomAnimation;

    [NotCopied]
    private readonly List<Tween> zoomAnim = [];

    /// <summary>How the camera looks at what it has come to.</summary>
    private Quaternion wantedRotation;

    /// <summary>Where the player stood when the camera left him.</summary>
    public Vector3? SrcPivotPos => storedPosition?.SourcePivotPos;

    private static MapEnvironmentController Rig => MapEnvironmentController.S;

    private static MainWindow? Window => WindowManager.S?.GetWindow<MainWindow>();

    /// <summary>Brings the camera back to the player.</summary>
    public void CameraZoomOut(bool instant, bool resumeUserEvents)
    {
        if (storedPosition is not { } stored || !Rig.IsAlive())
            return;
        CancelZoomAnimations();

        // A flight that has not arrived yet has nothing to fly back from.
        if (!instant && SelectedPlace != null)
        {
            stored.SourcePivotPos = null;
            cZoomAnimation = StartFlight(ZoomOutAsync(resumeUserEvents), stored);
            return;
        }

        ShowAllPlaces();
        var (pivot, camera) = (Rig.CameraTarget, Rig.MainCamera);
        (pivot.LocalPosition, pivot.Rotation) = (Vector3.Zero, stored.TargetRotation);
        (camera.Node.LocalRotation, camera.FieldOfView) = (stored.CamRotation, Rig.NormalFOV);
        Rig.SetInputMode(MapEnvironmentController.InputModeType.All);
        Rig.UpdateCameraScale();
        storedPosition = null;
        ReleasePlayer(resumeUserEvents);
        Window?.HideMapInfoPanel(instant: true, resumeUserEvents: false);
    }

    public void CancelZoomAnimations()
    {
        cZoomAnimation?.Stop();
        cZoomAnimation = null;
        zoomAnim.ForEach(x => x.Kill());
        zoomAnim.Clear();
    }

    public IEnumerator ZoomInAsync(PlacePoint obj)
    {
        if (obj.CameraPlace is not { } place)
            yield break;
        var (pivot, camera) = (Rig.CameraTarget, Rig.MainCamera);
        MapLocationController.S?.LocationUpdateEnabled = false;
        CharacterViewController.S?.DisableMoving(resetPosition: true);
        storedPosition = FindPosition();
        int distance = (int)(Vector2.Distance(pivot.Position.ToXZ(), obj.WorldPos.ToXZ()) * distanceScale);
        Window?.EnableMapUI(false);
        Rig.SetInputMode(MapEnvironmentController.InputModeType.None);
        place.cameraTargetRef.Rotation = Rotation.Look(FindView(place, (pivot.Position - place.positionRef.Position) with { Y = 0 }));
        MovePivot(() => (pivot.Position, pivot.Rotation) = (place.cameraTargetRef.Position, place.cameraTargetRef.Rotation));
        if (obj.ObjectRef is { } shown)
            Fly(TurnToWorld(shown, place.positionRef.Rotation, zoomTimeSec));
        wantedRotation = RotationAt(place);
        Fly(TurnToWorld(camera.Node, wantedRotation, zoomTimeSec));
        Fly(camera.Node.MoveTo(place.cameraPositionRef.LocalPosition, zoomTimeSec));
        FlyLens(Rig.ZoomInFOV, Rig.CameraPosK, 0);
        yield return Wait.Seconds(zoomTimeSec / 2);
        if (obj.IsAlive)
        {
            ShowPlace(obj);
            Window?.ShowMapInfoPanel(obj, distance);
            yield return Wait.Seconds(zoomTimeSec / 2);
            Rig.SetInputMode(MapEnvironmentController.InputModeType.None);
            if (obj.IsAlive)
                obj.SetViewed();
        }

        Window?.OnAfterZoomInMapInfoPanel(obj);
        cZoomAnimation = null;
        zoomAnim.Clear();
        if (!obj.IsAlive)
            CameraZoomOut(instant: true, resumeUserEvents: false);
    }

    public IEnumerator ZoomOutAsync(bool resumeUserEvents)
    {
        Window?.OnBeforeZoomOutMapInfoPanel();
        if (SelectedPlace == null || storedPosition is not { } stored)
            yield break;
        Rig.SetInputMode(MapEnvironmentController.InputModeType.None);
        var (pivot, camera) = (Rig.CameraTarget, Rig.MainCamera);
        MovePivot(() => (pivot.LocalPosition, pivot.Rotation) = (Vector3.Zero, stored.TargetRotation));
        Fly(camera.Node.TurnTo(stored.CamRotation, zoomTimeSec));
        Fly(camera.Node.MoveTo(Rig.CalcCameraPostion(), zoomTimeSec));
        FlyLens(Rig.NormalFOV, 0, Rig.CameraPosK);
        storedPosition = null;
        yield return Wait.Seconds(zoomTimeSec / 2);
        ShowAllPlaces();
        yield return Wait.Seconds(zoomTimeSec / 2);
        Rig.SetInputMode(MapEnvironmentController.InputModeType.All);
        cZoomAnimation = null;
        zoomAnim.Clear();
        ReleasePlayer(resumeUserEvents);
    }

    /// <summary>Turns a thing to the player; half way through it may act.</summary>
    public IEnumerator RotateObjectAsync(PlacePoint obj, Action? onFinish)
    {
        if (obj.ObjectRef is not { } shown)
            yield break;
        obj.IsBeingRotated = true;
        TurnToWorld(shown, Rotation.Look((Rig.CameraTarget.Position - shown.Position) with { Y = 0 }), rotationTimeSec).Eased(Ease.InOutCubic);
        yield return Wait.Seconds(rotationTimeSec / 2);
        obj.IsBeingRotated = false;
        onFinish?.Invoke();
    }

    private static CameraPosition FindPosition() => new()
    {
        CamRotation = Rig.MainCamera.Node.LocalRotation,
        TargetRotation = Rig.CameraTarget.Rotation,
        SourcePivotPos = Rig.CameraTarget.Position,
    };

    /// <summary>After one that fails the camera is back at once, or the player could neither walk nor tap on anything.</summary>
    private Routine StartFlight(IEnumerator steps, CameraPosition home) => this.StartThrowingCoroutine(steps, ex =>
    {
        Log.LogError(ex);
        storedPosition = home;
        CameraZoomOut(instant: true, resumeUserEvents: true);
    });

    private static Quaternion RotationAt(PlaceView.CameraPositionPlace place) => BesidePanel.Turned(place.cameraPositionRef.Rotation, Rig.ZoomInFOV);

    private static Vector3 FindView(PlaceView.CameraPositionPlace place, Vector3 fromPlayer) =>
        Map3D.S?.Map.FindView(place.positionRef.Position, fromPlayer, place.cameraPositionRef.LocalPosition.Z) ?? fromPlayer;

    /// <summary>Everything between the camera and its goal stays where it is on the screen.</summary>
    private static void MovePivot(Action move)
    {
        var camera = Rig.MainCamera.Node;
        var (position, rotation) = (camera.Position, camera.Rotation);
        move();
        (camera.Position, camera.Rotation) = (position, rotation);
    }

    private static Tween TurnToWorld(Node node, Quaternion rotation, float seconds) =>
        node.TurnTo(node.Parent == null ? rotation : Quaternion.Inverse(node.Parent.Rotation) * rotation, seconds);

    /// <summary>The player may walk again, and hear of what waits for him.</summary>
    private static void ReleasePlayer(bool resumeUserEvents)
    {
        MapLocationController.S?.LocationUpdateEnabled = true;
        CharacterViewController.S?.EnableMoving();
        if (!resumeUserEvents || UserEventsQueue.S is not { } events)
            return;
        events.TryAddEvent(UiUserEvent.RateGame);
        events.ResumeProcessing();
    }

    /// <summary>The panel stands elsewhere when the window has got another shape.</summary>
    private void FollowShape()
    {
        if (cZoomAnimation != null || SelectedPlace?.CameraPlace is not { } place || RotationAt(place) is var wanted && wanted == wantedRotation)
            return;
        Rig.MainCamera.Node.Rotation = wantedRotation = wanted;
    }

    private void Fly(Tween tween) => zoomAnim.Add(tween.Eased(Ease.InOutCubic));

    private void FlyLens(float fieldOfView, float fromK, float toK)
    {
        var (rig, camera) = (Rig, Rig.MainCamera);
        float start = camera.FieldOfView;
        Fly(Tween.Run(camera.Node, zoomTimeSec, t =>
        {
            camera.FieldOfView = float.Lerp(start, fieldOfView, t);
            rig.UpdateShadowDistance(float.Lerp(fromK, toK, t));
        }));
    }

    /// <summary>How the camera stood before it flew to something.</summary>
    public sealed class CameraPosition
    {
        public Vector3? SourcePivotPos { get; set; }

        public Quaternion TargetRotation { get; set; }

        public Quaternion CamRotation { get; set; }
    }
}
