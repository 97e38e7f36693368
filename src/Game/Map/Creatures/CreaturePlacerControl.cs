using OrvikClient.Helpers;
using OrvikClient.Platform;

namespace OrvikClient.Map;

/// <summary>
/// Lets the player put a creature before a camera: a held press drags it, two fingers or the wheel scale it, a quick tap is a click. It belongs below the camera.
/// </summary>
public sealed class CreaturePlacerControl : Component
{
    private const float MIN_SCALE = 0.15f;
    private const float INITIAL_SCALE = 0.03f;
    private const float MAX_SCALE = 10;

    /// <summary>How much larger a notch of the wheel makes it.</summary>
    private const float WheelStep = 1.1f;
    private const float CHECK_MOVE_WAIT_SECONDS = 0.05f;

    /// <summary>Of the panel's height, where fingers belong to the panel.</summary>
    private const float PanelReach = 1.3f;

    private readonly CheckTime waitMoveTime = new(CHECK_MOVE_WAIT_SECONDS);
    private SceneObject? lastCreature;
    private RectNode? ignoreClickPlane;
    private bool isGroundPlaceSupported;
    private TouchType type;
    private float? pinchLength;
    private float beginScale;
    private float beginTime;
    private Vector2 beginMousePos;
    private Vector2 beginAimMousePos;
    private Vector3 beginPos;
    private Vector3 beginAimPos;

    public event Action<TouchType>? OnTouchTypeChanged;

    /// <summary>1 is the scale after placing.</summary>
    public event Action<float>? OnScaleChanged;

    public event Action? OnClick;

    /// <summary>What is moved; the creature hangs below it.</summary>
    public Node? aimTr { get; set; }

    public Camera LocalCamera { get; private set; } = null!;

    public void SetAim(Node aim) => aimTr = aim;

    /// <param name="ignoreClickPlane">A panel at the lower edge whose touches place nothing.</param>
    /// <param name="screenPos">Where the player wants the creature, in pixels.</param>
    /// <param name="isGroundPlaceSupported">It is dragged over the ground it stands on instead of across the picture.</param>
    public void Begin(SceneObject creature, RectNode? ignoreClickPlane, Vector2 screenPos, bool isGroundPlaceSupported)
    {
        (this.ignoreClickPlane, this.isGroundPlaceSupported, lastCreature) = (ignoreClickPlane, isGroundPlaceSupported, creature);
        aimTr!.Owner.AddChildResetPRS(creature);
        aimTr.Position = Vector3.UnitZ;
        aimTr.LocalRotation = Rotation.FromEuler(-15, 0, 0);
        creature.Node.LocalRotation = Rotation.FromEuler(0, 180, 0);
        beginScale = INITIAL_SCALE;
        ChangeScale(1);
        if (!isGroundPlaceSupported)
        {
            aimTr.Position = ConvertToWorldPos(screenPos);
            BeginMove(screenPos);
            return;
        }

        aimTr.Owner.ResetPRS(resetScale: false);
        var way = LocalCamera.Node.Position - creature.Node.Position;
        creature.Node.Rotation = Rotation.Look(way with { Y = 0 }, Vector3.UnitY);
        ChangeScale(Math.Clamp(way.Length(), 0.1f, 3) * 1.4f);
        ChangeType(TouchType.None);
    }

    public void SetEnabled(bool isEnabled)
    {
        if (Enabled == isEnabled)
            return;
        Enabled = isEnabled;
        if (isEnabled)
            ChangeType(TouchType.None);
    }

    protected override void OnCreate() =>
        LocalCamera = this.GetComponentInParent<Camera>() ?? throw new InvalidOperationException($"{this} stands below no camera");

    protected override void OnUpdate()
    {
        var touches = Engine.Input.Touches;
        if (lastCreature.OrNone() is not { } creature)
            return;
        if (Engine.Input.Wheel != 0)
        {
            float scale = creature.Node.LocalScale.X / INITIAL_SCALE * MathF.Pow(WheelStep, Engine.Input.Wheel);
            beginScale = INITIAL_SCALE;
            ChangeScale(Math.Min(scale, MAX_SCALE));
        }

        if (touches.Count == 0)
            return;
        var held = touches.Where(static x => x.IsDown).ToList();
        if (held.Count == 0)
            Release();
        else if (held.Count == 2)
            Pinch(Vector2.Distance(PlaceOf(held[0]), PlaceOf(held[1])));
        else if (type != TouchType.None)
            Hold(held[0].Position);
        else if (held[0].Phase == TouchPhase.Began)
            Press(held[0].Position);
    }

    private Vector2 PlaceOf(Touch touch)
    {
        var place = ConvertToWorldPos(touch.Position);
        return new Vector2(place.X, place.Y);
    }

    private void Pinch(float length)
    {
        ChangeType(TouchType.Scale);
        if (pinchLength == null)
            (pinchLength, beginScale) = (length, lastCreature!.Node.LocalScale.X);
        ChangeScale(pinchLength == 0 ? 1 : length / pinchLength.Value);
    }

    private void Press(Vector2 pixels)
    {
        if (ignoreClickPlane?.Owner.GetCanvas() is { } canvas)
        {
            var panel = ignoreClickPlane.GetWorldRect();
            if (canvas.FromPixels(pixels).Y < panel.Min.Y + panel.Height * PanelReach)
                return;
        }

        BeginTrack(pixels);
        waitMoveTime.ReInit();
        ChangeType(TouchType.CheckMove);
    }

    private void Hold(Vector2 pixels)
    {
        if (type == TouchType.CheckMove && waitMoveTime.IsTimeReach())
            BeginMove(pixels);
        else if (type == TouchType.Move)
            aimTr!.Position = isGroundPlaceSupported
                ? CalcLinePlaneIntersection(beginAimMousePos) + CalcLinePlaneIntersection(pixels) - CalcLinePlaneIntersection(beginMousePos)
                : beginAimPos + ConvertToWorldPos(pixels) - beginPos;
    }

    private void Release()
    {
        if (type == TouchType.CheckMove && Frame.Time - beginTime < CHECK_MOVE_WAIT_SECONDS)
            OnClick?.Invoke();
        ChangeType(TouchType.None);
    }

    /// <summary>The creature comes under the finger and follows it from there.</summary>
    private void BeginMove(Vector2 pixels)
    {
        aimTr!.Position = CalcLinePlaneIntersection(pixels);
        BeginTrack(pixels);
        ChangeType(TouchType.Move);
    }

    private void BeginTrack(Vector2 pixels)
    {
        (beginTime, beginMousePos, beginPos, beginAimPos) = (Frame.Time, pixels, ConvertToWorldPos(pixels), aimTr!.Position);
        beginAimMousePos = LocalCamera.WorldToScreen(beginAimPos).ToXY();
    }

    private void ChangeType(TouchType newType)
    {
        type = newType;
        if (newType != TouchType.Scale)
            pinchLength = null;
        OnTouchTypeChanged?.Invoke(newType);
    }

    private void ChangeScale(float scale)
    {
        float changed = Math.Max(MIN_SCALE, scale) * beginScale;
        lastCreature!.Node.LocalScale = new Vector3(changed);
        OnScaleChanged?.Invoke(changed / INITIAL_SCALE);
    }

    /// <summary>What is seen at a place of the screen, a metre before the camera.</summary>
    private Vector3 ConvertToWorldPos(Vector2 pixels) => LocalCamera.ScreenToWorld(new Vector3(pixels, 1));

    /// <summary>What is seen of the ground that the creature stands on.</summary>
    private Vector3 CalcLinePlaneIntersection(Vector2 pixels)
    {
        var (plane, up) = (lastCreature!.Node.Position, lastCreature.Node.Up);
        var ray = LocalCamera.ScreenToRay(pixels);
        return Math3D.LinePlaneIntersection(out var place, ray.Origin, ray.Direction, up, plane)
            ? place
            : Math3D.ProjectPointOnPlane(up, plane, ConvertToWorldPos(pixels));
    }
}
