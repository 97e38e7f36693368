using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.MapUI;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <content>Turning, zooming and tapping.</content>
public sealed partial class MapEnvironmentController
{
    private const float LongestRay = 5000;

    /// <summary>Degrees a second.</summary>
    private const float TurnSpeed = 180;

    /// <summary>The view glides on for about so many seconds after a swipe.</summary>
    private const float GlideSeconds = 0.25f;

    /// <summary>Degrees for a drag across the whole screen.</summary>
    private readonly float rotationSpeed = 200;

    /// <summary>How far the camera goes when the distance of the fingers grows to e times what it was.</summary>
    private readonly float zoomSpeed = 1;

    private readonly int clickableLayers = Layers.Everything & ~Layers.Mask(Layers.UI, Layers.Target);
    private readonly MapClickView? clickViewPrefab;
    private readonly MapClickView? clickViewStoneWorldPrefab;
    private readonly Node? clickViewRoot;
    private readonly MapRenderLayer? clickRenderLayer;

    /// <summary>So many taps on the ground tell that somebody who follows the device wants to walk by hand.</summary>
    private readonly int checkingClicksCount = 5;

    private InputModeType inputMode = InputModeType.All;
    private bool isAnimating;
    private float currentRotAngle;
    private int clicksCount;
    private Ray lastClickRay;
    private Vector2 lastClickPos;
    private float spin;
    private int lastTurn;

    [Flags]
    public enum InputModeType
    {
        None = 0,
        Rotate = 1,
        Scale = 2,
        Click = 4,
        All = 0xffffff,
    }

    public float CurrentRotAngle
    {
        get => currentRotAngle;
        set
        {
            currentRotAngle = value;
            SaveCameraAngle();
        }
    }

    public void SetInputMode(InputModeType mode) => inputMode = mode;

    public void SetRotationAngle(float a)
    {
        CurrentRotAngle = a;
        pivot.LocalEuler = new Vector3(0, a, 0);
    }

    /// <summary>Remembers where the camera looks, for the next time the map is there.</summary>
    public void SaveCameraAngle() => GlobalSettings.S?.Session.MapCameraAngle = currentRotAngle;

    /// <summary>A finger goes round the player, and the view with it.</summary>
    public void OnGestureRotate(Vector2 prevScreenPos, Vector2 currentScreenPos)
    {
        if (isAnimating || !Takes(InputModeType.Rotate))
            return;
        ResetMainWindowIdleTimer();
        var center = mainCamera.WorldToScreen(pivot.Position).ToXY();
        Vector2 arm = prevScreenPos - center, drag = currentScreenPos - prevScreenPos;
        float sign = Vector2.Dot(new Vector2(-arm.Y, arm.X), drag) >= 0 ? 1 : -1;
        float amount = sign * (drag / Engine.Screen.Size * rotationSpeed).Length();
        Tween.Kill(pivot);
        Turn(amount);
        spin = float.Lerp(spin, amount / Math.Max(Frame.UnscaledDelta, 0.001f), 0.5f);
        lastTurn = Frame.Count;

        // Whoever has found out by himself isn't told any more.
        if (ClientProfile.S != null && !TutorialHintType.SlideToLookAroundHint.IsCompleted())
            TutorialHintType.SlideToLookAroundHint.MakeCompleted();
    }

    /// <param name="deltaScale">The fingers' distance divided by what it was.</param>
    public void OnGestureScale(float deltaScale)
    {
        if (!Takes(InputModeType.Scale))
            return;
        ResetMainWindowIdleTimer();
        cameraPosK = Math.Clamp(cameraPosK - zoomSpeed * MathF.Log(deltaScale), Nearest, 1);
    }

    public void OnGestureTap(Vector2 screenPos)
    {
        if (!Takes(InputModeType.Click))
            return;
        (lastClickPos, lastClickRay) = (screenPos, mainCamera.ScreenToRay(screenPos));
        ProcessTap();
    }

    /// <summary>A tap goes to the thing under it or the one whose label is there, whichever is nearer, or else the player goes there.</summary>
    public void ProcessTap()
    {
        if (!Takes(InputModeType.Click))
            return;
        bool isHit = Engine.Physics.Raycast(lastClickRay, out var hit, LongestRay, clickableLayers, triggers: true);
        var handler = isHit ? hit.Collider.GetComponent<IGestureTapHandler>() : null;
        if (MapItemsHintManager.S?.FindPlaceAt(lastClickPos) is { } place
            && (handler == null || Vector3.Distance(lastClickRay.Origin, place.Node.Position) < hit.Distance))
        {
            clicksCount = 0;
            place.Click();
            return;
        }

        if (handler != null)
        {
            clicksCount = 0;
            handler.DoClick();
            return;
        }

        if (!isHit && MapLocationController.S?.IsGPSLocationMode == true)
        {
            if (!MeetsGround(lastClickRay, out _))
                return;
            if (TutorialManager.TutorialCompleted && ++clicksCount >= checkingClicksCount)
            {
                clicksCount = 0;
                TryShowInfoMessage();
            }
        }

        TryDuskMovement(lastClickRay, fastMovement: false);
    }

    /// <summary>The player walks to where the ray meets the ground, when he may.</summary>
    public void TryDuskMovement(Ray clickRay, bool fastMovement)
    {
        if (MapLocationController.S is not { IsGPSLocationMode: false } location || !TutorialManager.TutorialCompleted
            || !MeetsGround(clickRay, out var place))
            return;
        ResetMainWindowIdleTimer();
        switch (location.SetManualPosition(place, fastMovement))
        {
            case ManualPositionResult.ToFar:
                TopPanelOverlay.S?.Refuse(LocKeys.mapMovementTooFar);
                break;
            case ManualPositionResult.NoEnergy:
                TopPanelOverlay.S?.Refuse(LocKeys.mapMovementNoEnergy, UIGlobals.S?.MapMovementNoEnergyColor);
                break;
            case ManualPositionResult.Proper:
                ClientSettings.HasWalked.Value = true;
                PlayClickViewFx(place);
                break;
        }
    }

    public void PlayClickViewFx(Vector3 landPosition)
    {
        var template = MapLocationController.S?.MapLayer == MapLayerType.StoneWorld ? clickViewStoneWorldPrefab : clickViewPrefab;
        if (template == null)
            return;
        var rings = template.Instantiate(clickViewRoot);
        rings.Node.Position = landPosition;
        rings.RenderLayer = clickRenderLayer;
        rings.Owner.SetActive(true);
        rings.Play();
    }

    /// <summary>Turns the view towards a point.</summary>
    public void RotateCameraToPoint(Vector3 target)
    {
        Tween.Kill(pivot);
        (isAnimating, spin) = (false, 0);
        var wanted = Rotation.Look((target - pivot.Position) with { Y = 0 });
        pivot.TurnTo(wanted, Rotation.Angle(pivot.LocalRotation, wanted) / TurnSpeed).Eased(Ease.InOutCubic)
            .OnBegin(() => isAnimating = true).OnStep(() => CurrentRotAngle = pivot.LocalEuler.Y).Then(() => isAnimating = false);
    }

    private static bool MeetsGround(Ray ray, out Vector3 place) => ray.Meets(Vector3.Zero, Vector3.UnitY, out place);

    private static void ResetMainWindowIdleTimer() => WindowManager.S?.GetWindow<MainWindow>()?.ResetIdleTimer();

    /// <summary>Whoever follows the device walks by walking.</summary>
    private static void TryShowInfoMessage() => TutorialManager.S?.TryShowClickMessageAsync().RunInParrallel(configureAwait: true);

    private bool Takes(InputModeType mode) => (inputMode & mode) != 0;

    private void Turn(float degrees)
    {
        pivot.LocalRotation *= Rotation.FromEuler(0, degrees, 0);
        CurrentRotAngle = pivot.LocalEuler.Y;
    }

    /// <summary>A swipe runs out; a finger that rests holds the view.</summary>
    private void GlideOn()
    {
        if (spin == 0 || Frame.Count == lastTurn)
            return;
        bool isHeld = Engine.Input.Touches.Count > 0;
        float seconds = Frame.UnscaledDelta;
        if (!isHeld && !isAnimating && Takes(InputModeType.Rotate))
            Turn(spin * seconds);
        spin *= MathF.Exp(-seconds * (isHeld ? 12 : 1) / GlideSeconds);
        if (MathF.Abs(spin) < 1)
            spin = 0;
    }
}
