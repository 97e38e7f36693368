using OrvikClient.Fx;
using OrvikClient.Helpers;
using OrvikClient.Map;

namespace OrvikClient.Catching;

/// <summary>Frost that bursts at a creature's feet, reaches its body a moment later, and holds it in a block of ice.</summary>
public sealed class FrozenFx : Component
{
    private readonly float reachSeconds = 0.15f;
    private readonly float growSeconds = 0.25f;
    private readonly ParticleFx burst;
    private readonly ParticleFx frost;
    private readonly ParticleFx shards;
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
        ice.LocalScale = new Vector3(1, 0.1f, 1);
        ice.ScaleTo(1, growSeconds).Eased(Ease.OutBack);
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
