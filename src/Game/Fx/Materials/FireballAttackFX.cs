using OrvikClient.Catching;
using OrvikClient.Helpers;

namespace OrvikClient.Fx;

/// <summary>A ball that flies to a target and explodes there, or on whatever it meets before.</summary>
public sealed class FireballAttackFX : Component
{
    private const float Near = 0.1f;

    /// <summary>It leaves the hand small, as it would hide everything so near to the eye, and has grown after so many units.</summary>
    private const float GrownAfter = 6;
    private const float SmallScale = 0.12f;

    private readonly ParticleFx selfFX;
    private readonly ParticleFx? hitFXPrefab;
    private readonly float hitScale = 0.7f;

    /// <summary>Units a second.</summary>
    private readonly float speed = 40;

    /// <summary>How much the ball falls; 0 for a straight flight.</summary>
    private readonly float deltaY;

    [NotCopied]
    private Body body;
    private Vector3 startPos;
    private Vector3 targetPos;
    private Vector3 previousPos;
    private FireballHitEvent? callback;

    public delegate void FireballHitEvent(bool isCreatureHit, Vector3 hitPosition);

    public Vector3 Gravity => new(0, -deltaY, 0);

    public void Play(Vector3 startPos, Vector3 targetPos, FireballHitEvent callback)
    {
        (this.startPos, this.targetPos, this.callback, previousPos) = (startPos, targetPos, callback, startPos);
        Node.Position = startPos;
        Grow();
        Owner.SetActive(true);
        selfFX.Play();
        (body.Velocity, body.Pull) = (CalcVelocity(startPos, targetPos), default);
    }

    public Vector3 CalcVelocity(Vector3 startPos, Vector3 targetPos) => Vector3.Normalize(targetPos - startPos) * speed;

    public void DeactivateAndPlayExplosion(bool isCreature, Vector3 pos)
    {
        if (!Owner.ActiveSelf)
            return;
        ParticleFx.Deactivate(selfFX);
        ParticleFx.FireAndForget(hitFXPrefab, Node.Parent, pos, Quaternion.Identity, hitScale);
        callback?.Invoke(isCreature, pos);
        Owner.SetActive(false);
    }

    protected override void OnCreate() => body = Owner.GetExistingComponent<Body>()!;

    protected override void OnLateUpdate()
    {
        // The pull itself grows: the ball drops more and more.
        body.Pull += Gravity * Frame.Delta;
        Grow();
        var place = Node.Position;
        if (HasPassedTarget(previousPos, place))
            DeactivateAndPlayExplosion(isCreature: false, place);
        previousPos = place;
    }

    protected override void OnTouch(Collider other) => DeactivateAndPlayExplosion(other.GetComponentInParent<CatchableCreature>() != null, Node.Position);

    private void Grow() => Node.SetLocalScale(Math.Clamp(Vector3.Distance(startPos, Node.Position) / GrownAfter, SmallScale, 1));

    /// <summary>The ball flies further in a frame than the target is large.</summary>
    private bool HasPassedTarget(Vector3 from, Vector3 to)
    {
        var way = to - from;
        float share = way.LengthSquared() > 0 ? Math.Clamp(Vector3.Dot(targetPos - from, way) / way.LengthSquared(), 0, 1) : 0;
        return Vector3.Distance(from + way * share, targetPos) <= Near;
    }
}
