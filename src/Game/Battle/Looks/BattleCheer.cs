using System.Collections;
using OrvikClient.Figures;
using OrvikClient.Fx;
using OrvikClient.Helpers;
using OrvikClient.Platform;

namespace OrvikClient.Battle;

/// <summary>
/// Celebrates a won battle until its result is shown: the camera comes nearer, and one after the other the winners turn to the player, leap and
/// gather for the last picture.
/// </summary>
public sealed class BattleCheer : Component
{
    /// <summary>Between two winners, and for the way of each.</summary>
    private const float TurnSeconds = 0.6f;
    private const float CameraSeconds = 3;

    private readonly ParticleFx? starsPrefab;
    private readonly ParticleFx? confettiPrefab;
    private readonly AudioClip? sound;
    private readonly float fxScale = 9;

    /// <summary>The share of its way to the winners that the camera goes.</summary>
    private readonly float nearer = 0.15f;

    /// <summary>Between two of them in the last picture, and the share of their depth that they keep there.</summary>
    private readonly float room = 17;
    private readonly float depth = 0.5f;

    /// <summary>So far above the ground there the camera looks.</summary>
    private readonly float height = 12;

    private Vector3 middle;

    /// <summary>Right after the last blow.</summary>
    /// <param name="winners">As they stand, from the left to the right.</param>
    /// <param name="camera">What the player sees them by.</param>
    public void Begin(IReadOnlyList<BattleCreature> winners, Node camera)
    {
        SoundManager.S?.PlaySoundFX(SoundManager.SoundSource.UI, sound);
        if (winners.Count == 0)
            return;
        middle = winners.Aggregate(Vector3.Zero, static (sum, x) => sum + x.Node.Position) / winners.Count;
        var (goal, place) = (middle + new Vector3(0, height, 0), Vector3.Lerp(camera.Position, middle, nearer));
        camera.MoveToWorld(place, CameraSeconds).Eased(Ease.InOutSine);
        camera.TurnTo(Rotation.Look(goal - place), CameraSeconds).Eased(Ease.InOutSine);
        for (int i = 0; i < winners.Count; i++)
        {
            var away = winners[i].Node.Position - middle;
            away = (away - camera.Right * Vector3.Dot(away, camera.Right)) * depth + camera.Right * (room * (i - (winners.Count - 1) / 2f));
            StartRoutine(Leap(winners[i], middle + away, camera, TurnSeconds * (i + 1)));
        }
    }

    public void ThrowConfetti() => ParticleFx.FireAndForget(confettiPrefab, Node, middle, scale: fxScale);

    private IEnumerator Leap(BattleCreature creature, Vector3 place, Node camera, float wait)
    {
        yield return Wait.Seconds(wait);
        var (view, moves) = ((CreatureView)creature.View, creature.Params.View.cJump);
        ParticleFx.FireAndForget(starsPrefab, Node, view.TargetRef.Position, scale: fxScale);
        CreatureView.PlaySound(moves.sounds);
        creature.Node.MoveToWorld(place, TurnSeconds).Eased(Ease.InOutSine);
        while (creature.IsAlive)
        {
            creature.Owner.GetOrAddComponent<BattleTurning>().Wanted = Rotation.Look((camera.Position - creature.Node.Position) with { Y = 0 });
            yield return view.PlayAndWaitAsync(CreatureView.SelectWithWeight(moves.random));
        }
    }
}
