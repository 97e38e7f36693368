namespace OrvikClient.Fx;

/// <summary>An effect that travels from one place to another and strikes there, or a bolt between the two; the scene's content starts and stops it.</summary>
public sealed class EventActive : Component
{
    private const float StrikeDistance = 5;
    private const float StepsPerSecond = 60;

    private readonly SceneObject fx;
    private readonly ParticleFx? fxHit;
    private readonly Node root;
    private readonly Node? target;

    /// <summary>The effect stays with the place it starts from.</summary>
    private readonly bool isParent;

    /// <summary>Seconds in which it would arrive if it did not slow down; below 0 it strikes at once.</summary>
    private readonly float fireRate = -1;

    private SceneObject? clone;
    private IReadOnlyList<ParticleSystem> particleSystem = [];
    private lightning_bolt? customParticleSystem;
    private ParticleFx? cloneHit;
    private bool isPlay;

    public void Spawn()
    {
        bool isFirst = clone == null;
        if (clone == null)
        {
            clone = fx.Instantiate(isParent ? root : null);
            particleSystem = clone.GetComponentsInChildren<ParticleSystem>(includeInactive: true);
            customParticleSystem = particleSystem.Count > 0 ? null : clone.GetComponentInChildren<lightning_bolt>(includeInactive: true);
        }

        UpdateTransform();
        customParticleSystem?.set_target_obj(target?.Owner);
        customParticleSystem?.Owner.SetActive(true);
        clone.GetComponent<ParticleFx>()?.Play();
        isPlay = true;
        if (!isFirst && (isParent || fireRate < 0))
            SpawnHit();
    }

    public void SpawnHit()
    {
        cloneHit ??= fxHit?.Instantiate();
        if (cloneHit == null || target == null)
            return;
        cloneHit.Node.Position = target.Position;
        cloneHit.Play();
    }

    public void Stop()
    {
        foreach (var system in particleSystem)
            system.StopEmitting();
        customParticleSystem?.Owner.SetActive(false);
        isPlay = false;
    }

    public void UpdateTransform()
    {
        if (clone == null)
            return;
        if (isParent)
            (clone.Node.LocalPosition, clone.Node.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        else
            (clone.Node.Position, clone.Node.Rotation) = (root.Position, Quaternion.Identity);
    }

    protected override void OnUpdate()
    {
        if (clone == null || target == null || isParent || !isPlay || fireRate <= 0)
            return;
        var node = clone.Node;
        node.LookAt(target.Position);

        // The same share of what is left in every sixtieth of a second, however long the frames are.
        float left = MathF.Pow(1 - 1 / (fireRate * StepsPerSecond), Frame.Delta * StepsPerSecond);
        node.Position = Vector3.Lerp(target.Position, node.Position, left);
        if (Vector3.Distance(node.Position, target.Position) >= StrikeDistance)
            return;
        SpawnHit();
        Stop();
    }
}
