/*
 * Turns the drag of one finger into camera angles and shooting. OnUpdate reads the touches and
 * keeps the drag state, which UpdateCameraPosition and UpdateAutoShoot use when they are called
 * from outside. dragPointerId is set as soon as a finger is taken up, beginDragPos only with its
 * first movement, so a finger can be held without a drag. DoCancelDrag clears both together with
 * screenOffset. Double taps are tracked apart from the drag, by finger, in lastPresses.
 */
using OrvikClient.App;
using OrvikClient.Helpers;
using static OrvikClient.UI.Core.WindowManager;

namespace OrvikClient.Catching;

/// <summary>
/// A joystick as large as the screen: a finger that goes down anywhere but on a button turns the camera while it is dragged, and while it is held
/// the wand shoots by itself as soon as the creature is in the line of fire. Two quick taps are told to <see cref="OnClick"/>.
/// </summary>
public sealed class JoystickScreenSensor : Component, ICameraPositionUpdater, IAutoShootController
{
    /// <summary>
    /// Stands in offTargetTime for no countdown. UpdateAutoShoot recognises it by being below zero,
    /// so a countdown that has run out is reset to it at once.
    /// </summary>
    private const float NoTime = -1;

    private static readonly LogCat Log = new("Catch");

    private readonly float mediumSizedScreenDevicesDPI = 160;

    /// <summary>Degrees for a finger that has gone <see cref="maxDragRadius"/>.</summary>
    private readonly float maxAngle = 60;

    private readonly RangeF sensRangeH = new(0.5f, 1.5f);
    private readonly RangeF sensRangeV = new(0.4f, 0.8f);
    private readonly float horizontalMin = -60;
    private readonly float horizontalMax = 60;
    private readonly float verticalMin = -45;
    private readonly float verticalMax = 45;

    /// <summary>How long the wand goes on when the creature has left the line of fire.</summary>
    private readonly float cancelShootTimeout = 1;

    private readonly float doubleClickTimeSec = 0.5f;
    private readonly RectNode? compassArea;
    private readonly RectNode? compassMarker;
    private readonly RectNode pHand;
    private readonly float handRotSpeed = 180;
    private readonly float handRadiusK = 0.5f;

    /// <summary>
    /// Keyed by finger id. A press on UI writes no entry and leaves the earlier one in place.
    /// </summary>
    [NotCopied]
    private readonly Dictionary<int, (double Time, PointerOverUIResult Over)> lastPresses = new(4);

    /// <summary>Pixels.</summary>
    private float maxDragRadius = 100;

    private float sensetivityH = 1;
    private float sensetivityV = 1;
    private bool invertY;
    private bool enableShooting = true;
    private int? dragPointerId;
    private Vector2? beginDragPos;
    private Vector2 screenOffset;
    private Vector2 startCameraAngles;
    private float totalDragTime;
    private float offTargetTime = NoTime;
    private float tutorialAnimAngle;

    public delegate void DraggingEventHandler(float totalDragTime);

    public delegate void ClickEventHandler(ClickCountType clickCount);

    /// <summary>Each frame of a drag, with its seconds so far.</summary>
    public event DraggingEventHandler? OnDragging;

    public event ClickEventHandler? OnClick;

    public enum ClickCountType
    {
        DoubleClick = 0,
    }

    /// <summary>A finger is on the screen, moving or not.</summary>
    public bool IsDragging => dragPointerId != null;

    public bool EnableShooting
    {
        // The stored flag is kept while the hand is animated, so shooting is allowed again by
        // itself afterwards.
        get => enableShooting && !CatchManager.S.HandIsAnimated;
        set => enableShooting = value;
    }

    /// <summary>False where the player shoots by pressing the screen.</summary>
    public bool IsAutomatic { get; set; } = true;

    /// <summary>Takes the joystick away, with all it does, or gives it back, also to a finger that waits for it on the screen.</summary>
    public void SetAvailable(bool v)
    {
        enableShooting = v;
        Owner.SetActive(v);
        if (!v)
            return;
        // A finger that is already down may be past its Began phase, and ReadTouches would then
        // not take it up. The first one that TakeUp accepts is kept.
        foreach (var touch in Engine.Input.Touches)
        {
            if (touch.IsDown)
                TakeUp(touch.Finger);
        }
    }

    /// <summary>The sensitivity has changed.</summary>
    public void LoadSettings()
    {
        // Settings are percentages: 50 becomes 0.5 and lands in the middle of the range, which is
        // 1 for horizontal and 0.6 for vertical.
        sensetivityH = sensRangeH.Lerp(ClientSettings.HorSensitivity.Value * 0.01f);
        sensetivityV = sensRangeV.Lerp(ClientSettings.VertSensitivity.Value * 0.01f);
        invertY = ClientSettings.VertInversion.Value;
        Log.Log(FormattableString.Invariant($"JoystickScreenSensor sens={sensetivityH:0.00}/{sensetivityV:0.00} invertY={invertY}"));
    }

    /// <summary>A hand shows how to drag.</summary>
    public void SetTutorialHandVisible(bool v)
    {
        pHand.Owner.SetActive(v);
        tutorialAnimAngle = 0;
        PlaceHand();
    }

    public void UpdateCameraPosition()
    {
        // The start angles are stored with the first movement, so a finger that is merely held
        // leaves the camera alone.
        if (dragPointerId == null || beginDragPos == null)
            return;
        var o = screenOffset * maxAngle;
        // Angles count from where the camera stood when the drag began, not from the last frame.
        // Half a radius to the right at sensitivity 1 adds 30 degrees: a start of 10 gives 40,
        // while a start of 50 is held at 60.
        float yaw = Math.Clamp(startCameraAngles.Y + o.X * sensetivityH, horizontalMin, horizontalMax);
        float pitch = Math.Clamp(startCameraAngles.X + o.Y * sensetivityV * (invertY ? 1 : -1), verticalMin, verticalMax);
        CatchManager.S.MainCamera.Node.Rotation = Rotation.FromEuler(pitch, yaw, 0);
    }

    public void UpdateAutoShoot(bool hasCreatureHit)
    {
        var catching = CatchManager.S;
        bool isAiming = hasCreatureHit && IsDragging;
        if (!catching.IsShooting)
        {
            if (!isAiming || !IsAutomatic || !EnableShooting)
                return;
            offTargetTime = NoTime;
            catching.BeginShooting(onButton: false);
        }
        else if (!EnableShooting)
        {
            // Shooting that is no longer allowed ends at once, without the delay that a lost
            // target gets.
            catching.CancelShooting();
        }
        else if (isAiming || !IsAutomatic)
        {
            // One frame back on target drops the countdown, so short misses do not add up.
            offTargetTime = NoTime;
        }
        else if (offTargetTime < 0)
        {
            // The first frame off target only starts the countdown. With 1 second and frames of
            // 0.25, the shooting is cancelled in the fourth frame after this one.
            offTargetTime = cancelShootTimeout;
        }
        else if ((offTargetTime -= Frame.Delta) <= 0)
        {
            offTargetTime = NoTime;
            catching.CancelShooting();
        }
    }

    protected override void OnCreate()
    {
        // The radius grows with the pixel density but does not shrink below its initial value: 320
        // dpi gives 200 pixels, 80 dpi stays at 100.
        maxDragRadius = Math.Max(maxDragRadius, (int)(maxDragRadius * Engine.Screen.Dpi / mediumSizedScreenDevicesDPI));
        SetTutorialHandVisible(false);
    }

    protected override void OnEnable() => LoadSettings();

    protected override void OnDisable() => DoCancelDrag();

    protected override void OnUpdate()
    {
        ReadTouches();
        // Time counts from the first movement on, and then also in frames in which the finger
        // rests.
        if (beginDragPos != null)
            OnDragging?.Invoke(totalDragTime += Frame.Delta);
        else
            totalDragTime = 0;
        if (!pHand.Owner.ActiveSelf)
            return;
        tutorialAnimAngle += handRotSpeed * Frame.Delta;
        PlaceHand();
    }

    private void ReadTouches()
    {
        var touches = Engine.Input.Touches;
        foreach (var touch in touches)
        {
            // With no finger held, dragPointerId is null and equals no finger id, so new touches
            // go to TakeUp.
            if (touch.Finger == dragPointerId)
                Follow(touch);
            else if (touch.Phase == TouchPhase.Began)
                TakeUp(touch.Finger);
        }

        // Presses get a pass of their own, so that listeners of OnClick find the drag state up to
        // date for all touches.
        foreach (var touch in touches)
        {
            if (touch.Phase == TouchPhase.Began)
                ReportPress(touch.Finger);
        }
    }

    private void TakeUp(int pointerId)
    {
        // The finger taken first keeps the joystick until it is lifted or the drag is cancelled.
        // Only OnUI refuses a finger; PassUI lets it through.
        if (dragPointerId == null && IsPointerOverUIObject(true, pointerId) != PointerOverUIResult.OnUI)
            dragPointerId = pointerId;
    }

    private void Follow(Touch touch)
    {
        if (!touch.IsDown)
        {
            DoCancelDrag();
        }
        else if (touch.Phase == TouchPhase.Moved && beginDragPos is { } begin)
        {
            // Measured in radii and not limited here, so it can exceed 1. The camera is held by
            // its own angle limits and the knob by UpdateView.
            screenOffset = (touch.Position - begin) / maxDragRadius;
            UpdateView();
        }
        else if (touch.Phase == TouchPhase.Moved)
        {
            // The first step counts as well.
            beginDragPos = touch.Position - touch.Delta;
            screenOffset = touch.Delta / maxDragRadius;
            // An angle of -10 may be reported as 350, which the clamp would push to the wrong
            // limit.
            var angles = MathUtils.GetNormalizedAngles(CatchManager.S.MainCamera.Node.Euler, halfCircle: true);
            startCameraAngles = angles.ToXY();
            UpdateView();
        }
    }

    private void DoCancelDrag()
    {
        (dragPointerId, beginDragPos, screenOffset) = (null, null, Vector2.Zero);
        UpdateView();
    }

    /// <summary>The knob stays on its pad.</summary>
    private void UpdateView()
    {
        if (compassArea == null || compassMarker == null)
            return;
        float away = screenOffset.Length();
        // The zero case avoids a division by zero. The length is capped at 1 and halved, so the
        // knob's centre gets no further than half the area's size: an offset of (3, 4) on an area
        // of 200 by 200 gives (60, 80).
        compassMarker.AnchoredPosition = away == 0 ? Vector2.Zero : screenOffset / away * (Math.Min(away, 1) * 0.5f) * compassArea.Size;
    }

    private void PlaceHand() => pHand.AnchoredPosition = new Vector2(handRadiusK * (compassArea?.Size.X ?? 0), 0).Rotate(tutorialAnimAngle);

    private void ReportPress(int pointerId)
    {
        var over = IsPointerOverUIObject(true, pointerId);
        if (over == PointerOverUIResult.OnUI)
            return;
        double now = Frame.RealTime;
        bool isSecond = over == PointerOverUIResult.PassUI && lastPresses.TryGetValue(pointerId, out var last)
            && now - last.Time <= doubleClickTimeSec && last.Over == PointerOverUIResult.PassUI;
        // After a pair the stored time is minus infinity, so a third quick tap starts a new pair
        // instead of forming one with the second.
        lastPresses[pointerId] = (isSecond ? double.NegativeInfinity : now, over);
        if (isSecond)
            OnClick?.Invoke(ClickCountType.DoubleClick);
    }
}
