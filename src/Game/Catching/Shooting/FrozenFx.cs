using OrvikClient.Figures;
using OrvikClient.Fx;

namespace OrvikClient.Catching;

/// <summary>Frost that bursts at a creature's feet, reaches its body a moment later, and holds it in a block of ice.</summary>
public sealed class FrozenFx : Component
{
    /// <summary>Of the body's size. Tails and ears may look out of the ice.</summary>
    private static readonly Vector3 Room = new(0.85f, 1.12f, 0.85f);

    private readonly float reachSeconds = 0.15f;
    private readonly float growSeconds = 0.25f;
    private readonly ParticleFx burst;
    private readonly ParticleFx frost;
    private readonly ParticleFx shards;

    /// <summary>Made for a creature of one unit in every direction.</summary>
    private readonly Node ice;

    public void Play(CreatureView creature)
    {
        StopAllRoutines();
        Owner.SetActive(true);
        Node.Position = creature.Node.Position;
        burst.Play();
        frost.Play();
        ice.Owner.SetActive(true);
        Tween.Kill(ice);
        var body = creature.Owner.GetComponentInChildren<Collider>()!.Bounds;
        var size = body.Size * Room;
        ice.Position = body.Center with { Y = Node.Position.Y };
        Tween.Run(ice, growSeconds, k => ice.LocalScale = size with { Y = size.Y * k }).Eased(Ease.OutBack);
        StartRoutine(Reach());

        System.Collections.IEnumerator Reach()
        {
            yield return Wait.Seconds(reachSeconds);
            creature.OrNone()?.DoFxHit();
        }
    }

    /// <summary>The ice breaks.</summary>
    public void Thaw()
    {
        if (!Owner.ActiveSelf || !ice.Owner.ActiveSelf)
            return;
        ice.Owner.SetActive(false);
        frost.StartFadeFx();
        shards.Play();
    }
}
