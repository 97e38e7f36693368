using OrvikClient.Helpers;
using RuvAzor.Data;

namespace OrvikClient.Catching;

/// <summary>
/// The crosshair in the middle of the screen. It wanders a little while the player shoots, comes back afterwards, and is drawn to the rim of a
/// weak point that it is about to leave.
/// </summary>
public sealed class CatchCrosshair : Component
{
    private const float NoTime = -1;

    private readonly RectNode crosshair;
    private readonly Control? targetGlow;
    private readonly float stickPower = 100;

    /// <summary>The rim of a weak point, in shares of its half width.</summary>
    private readonly float stickMinWidthK = 0.9f;
    private readonly float stickMaxWidthK = 1.1f;

    private Canvas? canvas;
    private float changeTimer = NoTime;
    private float restoreTimer = NoTime;
    private Vector2 target;
    private float speed;
    private float radius;

    /// <summary>In pixels.</summary>
    public Vector2 ScreenPosition => Canvas.ToPixels(crosshair.Position.ToXY());

    /// <summary>Of its ring, in pixels.</summary>
    public float Width => crosshair.Size.X * Canvas.Scale;

    private Canvas Canvas => canvas ??= Owner.GetCanvas()!;

    public void MakeNewMovement()
    {
        var luck = Engine.Luck;
        float away = MathF.Sqrt(luck.NextSingle()) * radius;
        target = new Vector2(away, 0).Rotate(luck.NextSingle() * 360);
        speed = CatchManager.S.CrosshairDeviationChangeSpeed.GetRandom(luck);
        changeTimer = CatchManager.S.CrosshairDeviationTime.GetRandom(luck);
    }

    protected override void OnStart()
    {
        radius = Rect.Size.X / 2;
        if (CatchManager.S is not { } catching)
            return;
        MakeNewMovement();
        catching.OnMagicTypeChanged += S_OnMagicTypeChanged;
        catching.OnIsShootingChanged += S_OnIsShootingChanged;
        S_OnMagicTypeChanged(catching.MagicType);
    }

    protected override void OnDestroy()
    {
        if (CatchManager.S is not { } catching)
            return;
        catching.OnMagicTypeChanged -= S_OnMagicTypeChanged;
        catching.OnIsShootingChanged -= S_OnIsShootingChanged;
    }

    protected override void OnUpdate()
    {
        if (CatchManager.S is not { } catching)
            return;
        float dt = Frame.Delta;
        var pos = Stick(crosshair.AnchoredPosition, dt);
        if (catching.IsShooting)
        {
            pos = Towards(pos, target, speed * dt);
            if (changeTimer > 0 && (changeTimer -= dt) <= 0)
                MakeNewMovement();
        }
        else if (restoreTimer < 0 || (restoreTimer -= dt) <= 0)
        {
            restoreTimer = NoTime;
            pos = Towards(pos, Vector2.Zero, speed * dt);
        }

        crosshair.AnchoredPosition = pos.Length() > radius ? Vector2.Normalize(pos) * radius : pos;
    }

    private static Vector2 Towards(Vector2 from, Vector2 to, float step)
    {
        float way = Vector2.Distance(from, to);
        return way <= step ? to : from + (to - from) * (step / way);
    }

    private Vector2 Stick(Vector2 pos, float dt)
    {
        if (CatchTargetingPlane.S is not { TargetWorldPosition: { } place } plane)
            return pos;
        var seen = CatchManager.S.MainCamera.WorldToScreen(place).ToXY();
        float half = plane.TargetWidthPixels / 2, inner = half * stickMinWidthK, outer = half * stickMaxWidthK;
        float dist = Vector2.Distance(ScreenPosition, seen);
        if (dist < inner || dist > outer)
            return pos;
        var local = Rect.ToLocalPoint(Canvas.FromPixels(seen).ToXY()).ToXY();
        return Towards(pos, local, (dist - inner) / (outer - inner) * stickPower * dt);
    }

    private void S_OnMagicTypeChanged(MagicElementsType type) => targetGlow?.Color = CatchTargetingPlane.S.GetColor(type);

    private void S_OnIsShootingChanged(bool isShooting) => restoreTimer = isShooting ? NoTime : CatchManager.S.CrosshairRestoreTimeSec;
}
