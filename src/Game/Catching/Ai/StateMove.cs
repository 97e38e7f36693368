using OrvikClient.Helpers;

namespace OrvikClient.Catching;

/// <summary>Wanders before the player, from one place to the next. It only stops when it happens to face him.</summary>
public class StateMove : CreatureState
{
    private const float positionDelta = 2;

    /// <summary>Degrees a second that it turns faster for every second of turning.</summary>
    private const float rotAcceleration = 15;

    /// <summary>It faces the player when it is less than so many degrees off.</summary>
    private const float FacingAngle = 15;

    private Vector3 desiredTargetPos;
    private float currentMovingSpeed;
    private float currentRotSpeed;

    protected virtual float SpeedK => ViewParams.cMoving.normalK;

    public void BeginNewMovement()
    {
        float dist = RandomExtensions.RandomFloat(CatchParams.moveAreaRange.min, CatchParams.moveAreaRange.max);
        var d = Vector3.Normalize(View.Node.Position - Controller.CenterPos);
        float bearing = MathF.Acos(Math.Clamp(d.Z, -1, 1)) * Rotation.ToDegrees * (d.X < 0 ? -1 : 1);
        float step = RandomExtensions.RandomFloat(CatchParams.moveAngleDeg.min, CatchParams.moveAngleDeg.max) * (RandomExtensions.RandomBool() ? 1 : -1);
        float area = CatchParams.moveAreaDeg, heading = bearing + step;
        if (MathF.Abs(heading) > area)
            heading = bearing - step;
        heading = Math.Clamp(heading, -area, area);
        desiredTargetPos = Controller.CenterPos + Vector3.Transform(Vector3.UnitZ, Rotation.FromEuler(0, heading, 0)) * dist;
        currentMovingSpeed = RandomExtensions.RandomFloat(CatchParams.moveSpeed.min, CatchParams.moveSpeed.max) * SpeedK;
        currentRotSpeed = CatchParams.rotationSpeed;
    }

    protected override bool DelayStateSwitch(ActionType t) => t.CanIgnoreTransition();

    protected override async Task ExecuteAsync(StateCtx ctx)
    {
        View.PlayLooped(ViewParams.cMoving, SpeedK);
        BeginNewMovement();
        var clock = Controller.Updater;
        float end = ctx.TimeoutSec > 0 ? clock.Time + ctx.TimeoutSec : float.PositiveInfinity;
        while (true)
        {
            await Engine.Current.Frame.Next();
            ctx.ct.ThrowIfCancellationRequested();
            if (clock.Time >= end)
            {
                end = float.PositiveInfinity;
                DoAction(ActionType.Completed);
            }

            var before = View.Node.Position;
            Walk(clock.DeltaTime);
            if (ctx.StateSwitchNeeded && AngleTo(Controller.CenterPos - before, View.Node.Forward) < FacingAngle)
                return;
        }
    }

    private static float AngleTo(Vector3 a, Vector3 b) =>
        MathF.Acos(Math.Clamp(Vector2.Dot(Vector2.Normalize(a.ToXZ()), Vector2.Normalize(b.ToXZ())), -1, 1)) * Rotation.ToDegrees;

    private void Walk(float seconds)
    {
        var node = View.Node;
        var dir = Vector3.Normalize(desiredTargetPos - node.Position);
        float away = MathF.Acos(Math.Clamp(Vector3.Dot(node.Forward, dir), -1, 1)) * Rotation.ToDegrees;
        if (away > 1)
        {
            node.Rotation = Quaternion.Slerp(node.Rotation, Rotation.Look(dir), Math.Clamp(currentRotSpeed * seconds / away, 0, 1));
            currentRotSpeed += rotAcceleration * seconds;
        }

        node.Position += node.Forward * (currentMovingSpeed * seconds);
        if (Vector3.Distance(node.Position, desiredTargetPos) < positionDelta)
            BeginNewMovement();
    }
}
