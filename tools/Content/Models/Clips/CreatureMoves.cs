using ContentTool.Models.Definitions;
using SceneEngine.Models;

namespace ContentTool.Models.Clips;

/// <summary>
/// The clips of every species. What all bodies share stands here; a plan of its own adds what its legs, wings or coils do.
/// Blows land at the same place of the clip on all of them.
/// </summary>
public abstract class CreatureMoves(ModelDefinition model)
{
    private const float BlowTime = 0.46f;
    private const float CastTime = 0.5f;

    protected ModelDefinition Model { get; } = model;

    public static CreatureMoves For(ModelDefinition model) => model.Plan switch
    {
        BodyPlan.FourLegs => new FourLegMoves(model),
        BodyPlan.TwoLegs => new TwoLegMoves(model),
        BodyPlan.Flyer => new FlyerMoves(model),
        BodyPlan.Serpent => new SerpentMoves(model),
        BodyPlan.Blob => new BlobMoves(model),
        _ => throw new ArgumentException($"{model.Plan} is no creature"),
    };

    public virtual IEnumerable<Movement> All() =>
    [
        Idle(),
        new("IdleExtra", 3, ClipWrap.Once, LookAround),
        Walking(),
        new("Jump", 1, ClipWrap.Once, Jump),
        new("Attack", 0.9f, ClipWrap.Once, Attack) { EventTime = BlowTime },
        new("Cast", 1.2f, ClipWrap.Once, Cast) { EventTime = CastTime },
        new("Ultimate", 1.8f, ClipWrap.Once, Ultimate) { EventTime = CastTime },
        new("Hurt", 0.5f, ClipWrap.Once, Hurt),
        new("Death", 1.4f, ClipWrap.KeepLast, Death),
        new("Activation", 1.2f, ClipWrap.Once, Activation),
    ];

    protected Movement Idle() => new("Idle", 2.4f, ClipWrap.Loop, (pose, t) =>
    {
        Breathe(pose, t);
        pose.Face = FaceValues.Rest with { Lids = t is > 0.89f and < 0.96f ? 0.05f : 1 };
        Stand(pose, 1);
    });

    protected Movement Walking() => new("Walk", WalkSeconds, ClipWrap.Loop, (pose, t) =>
    {
        Swing(pose, t);
        Walk(pose, t);
    })
    {
        Speed = WalkSpeed,
    };

    protected abstract float WalkSeconds { get; }

    protected abstract float WalkSpeed { get; }

    protected abstract void Walk(PoseSketch pose, float t);

    /// <summary>Feet that the body rests on stay where they are; with a lower weight they lift.</summary>
    protected virtual void Stand(PoseSketch pose, float weight)
    {
    }

    /// <summary>What limbs and wings do in the air: 0 on the ground, 1 at the highest point.</summary>
    protected virtual void Fly(PoseSketch pose, float height)
    {
    }

    /// <summary>The body's share of a blow: first it draws back, then it strikes.</summary>
    protected virtual void Strike(PoseSketch pose, float back, float hit)
    {
    }

    /// <summary>Arms, wings or forelegs go up for a spell.</summary>
    protected virtual void Raise(PoseSketch pose, float power)
    {
    }

    protected virtual void Stagger(PoseSketch pose, float power)
    {
    }

    /// <summary>Sinks to the ground: 0 upright, 1 lying.</summary>
    protected abstract void Collapse(PoseSketch pose, float amount);

    /// <summary>Always alive: breath, tail, ears.</summary>
    protected virtual void Breathe(PoseSketch pose, float t)
    {
        pose.Stretch(1 + 0.018f * Wave.Sin(t));
        pose.Turn("head", -1.5f * Wave.Sin(t - 0.12f));
        Swing(pose, t);
    }

    /// <summary>Everything that hangs loosely.</summary>
    protected static void Swing(PoseSketch pose, float t)
    {
        pose.Sway("tail", t, pitch: 3, yaw: 9);
        pose.Sway("whipL", t, pitch: 4, yaw: 5, lag: 0.12f);
        pose.Sway("whipR", t + 0.2f, pitch: 4, yaw: 5, lag: 0.12f);
        pose.Sway("hair", t, pitch: 3, yaw: 4, lag: 0.13f);
        pose.TurnBoth("earL", 2 * Wave.Sin(t - 0.2f), roll: 3 * Wave.Sin(t - 0.2f));
        pose.Turn("halo", 0, roll: 4 * Wave.Sin(t));
    }

    protected virtual void LookAround(PoseSketch pose, float t)
    {
        float share = Wave.Ends(t);
        Breathe(pose, t);
        pose.Turn("head", 4 * share * Wave.Sin(t * 2), 20 * share * Wave.Sin(t), 12 * share * Wave.Sin(t + 0.1f));
        pose.TurnBoth("earL", 8 * share * Wave.Sin(t * 4));
        pose.Sway("tail", t * 2, pitch: 0, yaw: 12 * share);
        pose.Face = new FaceValues(t is > 0.46f and < 0.5f ? 0.05f : 1, 0.3f * share, 0, 0);
        Stand(pose, 1);
    }

    private void Jump(PoseSketch pose, float t)
    {
        float crouch = Wave.Keys(t, 0, 0, 0.22f, 1, 0.34f, -0.6f, 0.6f, -0.3f, 0.76f, 0.8f, 1, 0);
        float height = Wave.Keys(t, 0.24f, 0, 0.5f, 1, 0.74f, 0);
        Swing(pose, t);
        pose.Stretch(1 - 0.2f * crouch);
        pose.Move("root", 0, height * 0.5f, 0);
        pose.Turn("root", -12 * Wave.Keys(t, 0.2f, 0, 0.34f, 1, 0.5f, 0, 0.66f, -0.7f, 0.8f, 0));
        pose.TurnBoth("earL", -28 * Wave.Keys(t, 0, 0, 0.35f, 1, 0.55f, 0, 0.7f, -1, 1, 0));
        pose.Curl("tail", -22 * height);
        pose.Face = FaceValues.Rest with { Mouth = height };
        Fly(pose, height);
        Stand(pose, 1 - Wave.Smooth(0, 0.25f, height));
    }

    private void Attack(PoseSketch pose, float t)
    {
        float way = Wave.Keys(t, 0, 0, 0.32f, -1, BlowTime, 1.1f, 0.6f, 0.85f, 1, 0), back = MathF.Max(0, -way), hit = MathF.Max(0, way);
        Swing(pose, t);
        pose.Stretch(1 - 0.12f * back + 0.06f * hit);
        pose.Move("root", 0, 0, 0.32f * way * (way < 0 ? 0.5f : 1));
        pose.TurnBoth("earL", -25 * hit + 10 * back);
        pose.Face = new FaceValues(1, MathF.Min(1, hit), 0.5f * MathF.Min(1, back + hit), 0);
        Strike(pose, back, hit);
    }

    private void Cast(PoseSketch pose, float t)
    {
        float gather = Wave.Keys(t, 0, 0, 0.3f, 1, CastTime, 0), give = Wave.Keys(t, 0.32f, 0, CastTime, 1, 0.72f, 0.9f, 1, 0);
        Swing(pose, t);
        pose.Stretch(1 - 0.12f * gather + 0.07f * give);
        pose.Turn("head", 12 * gather - 10 * give);
        pose.TurnBoth("earL", -12 * gather, roll: 10 * give);
        pose.Sway("tail", t * 2, pitch: -8 * give, yaw: 6 * give);
        pose.Face = new FaceValues(1 - 0.95f * Wave.Keys(t, 0.1f, 0, 0.2f, 1, 0.4f, 1, 0.46f, 0), 0.55f * give, 0, 0.7f * give);
        Raise(pose, 0.55f * give - 0.25f * gather);
        Stand(pose, 1);
    }

    private void Ultimate(PoseSketch pose, float t)
    {
        float crouch = Wave.Keys(t, 0, 0, 0.35f, 1, CastTime, 0), up = Wave.Keys(t, 0.38f, 0, CastTime, 1, 0.8f, 1, 1, 0);
        Swing(pose, t);
        pose.Stretch(1 - 0.2f * crouch + 0.08f * up);
        pose.Move("root", 0, up * (0.28f + 0.015f * Wave.Sin(t * 9)), 0);
        pose.Turn("root", -8 * up);
        pose.Turn("chest", -8 * up);
        pose.Turn("head", 14 * crouch - 8 * up);
        pose.Curl("tail", -26 * up);
        pose.TurnBoth("earL", 0, roll: 14 * up);
        pose.Turn("halo", 0, roll: 120 * Wave.Smooth(0.38f, 0.95f, t));
        pose.Face = new FaceValues(1, up, 0.35f * MathF.Max(up, crouch), up);
        Raise(pose, up - 0.3f * crouch);
        Stand(pose, 1 - Wave.Smooth(0, 0.3f, up));
    }

    private void Hurt(PoseSketch pose, float t)
    {
        float power = Wave.Keys(t, 0, 0, 0.2f, 1, 0.45f, 0.7f, 1, 0);
        Swing(pose, t);
        pose.Stretch(1 - 0.1f * power);
        pose.Move("root", 0, 0, -0.12f * power);
        pose.Turn("root", -13 * power, roll: 6 * power);
        pose.Turn("head", -10 * power, 14 * power, 10 * power);
        pose.TurnBoth("earL", -32 * power, roll: -10 * power);
        pose.Face = new FaceValues(1 - 0.97f * Wave.Smooth(0.3f, 0.6f, power), 0.6f * power, 0, 0);
        Stagger(pose, power);
        Stand(pose, 1);
    }

    private void Death(PoseSketch pose, float t)
    {
        float fall = Wave.Keys(t, 0, 0, 0.15f, -0.12f, 0.6f, 1.04f, 0.72f, 0.97f, 0.85f, 1), down = Math.Clamp(fall, 0, 1);
        pose.TurnBoth("earL", -20 * down, roll: -12 * down);
        pose.Face = new FaceValues(1 - 0.97f * Wave.Smooth(0.2f, 0.5f, down), 0.25f * Wave.Keys(t, 0.1f, 0, 0.3f, 1, 0.8f, 0), 0, 0);
        pose.Rests = Wave.Smooth(0.05f, 0.5f, down);
        Collapse(pose, fall);
        Stand(pose, 1 - Wave.Smooth(0, 0.35f, down));
    }

    /// <summary>Wakes up flat, hops round once and lands.</summary>
    private void Activation(PoseSketch pose, float t)
    {
        float flat = Wave.Keys(t, 0, 1, 0.3f, 1, 0.5f, -0.5f, 0.7f, 0.2f, 1, 0), height = Wave.Keys(t, 0.3f, 0, 0.52f, 1, 0.72f, 0);
        Swing(pose, t);
        pose.Stretch(1 - 0.3f * flat);
        pose.Move("root", 0, 0.32f * height, 0);
        pose.Turn("root", 0, 360 * Wave.Smooth(0.28f, 0.72f, t));
        pose.Face = new FaceValues(Wave.Smooth(0.15f, 0.35f, t), height, 0, 0.5f * height);
        Fly(pose, height);
        Raise(pose, 0.7f * height);
        Stand(pose, t is > 0.28f and < 0.74f ? 0 : 1);
    }
}
