using System.Collections;
using OrvikClient.Figures;
using OrvikClient.Fx;
using OrvikClient.Helpers;
using OrvikClient.Platform;

namespace OrvikClient.Battle;

/// <summary>
/// Celebrates a won battle until its result is shown: the player and his creatures leap together for the last picture, one after the other, and
/// the camera comes to them.
/// </summary>
public sealed class BattleCheer : Component
{
    /// <summary>Between two leaps, and for each.</summary>
    private const float LeapSeconds = 0.6f;
    private const float CameraSeconds = 1.8f;

    /// <summary>Stand beside each other on an upright screen; if there are more, the player stands before his creatures.</summary>
    private const int MostInRow = 3;

    private readonly ParticleFx? starsPrefab;
    private readonly ParticleFx? confettiPrefab;
    private readonly AudioClip? sound;
    private readonly float fxScale = 9;

    /// <summary>Between two in the last picture, and what it shows at least: wings at both sides, and all of them above the words.</summary>
    private readonly float room = 17;
    private readonly float wings = 28;
    private readonly float height = 54;

    /// <summary>How far the player stands before a full row, and his pet before any. In a row he stands a step before the claws and wings beside him.</summary>
    private readonly float front = 20;
    private readonly float petFront = 12;
    private readonly float step = 8;

    /// <summary>Degrees from which the camera looks down on them, and how far above the ground.</summary>
    private readonly float tilt = 22;
    private readonly float middleHeight = 12;

    private Vector3 middle;

    /// <summary>Right after the last blow.</summary>
    /// <param name="winner">With those of his creatures who still stand.</param>
    /// <param name="camera">What the player sees them by.</param>
    public void Begin(BattlePlayer winner, Camera camera)
    {
        SoundManager.S?.PlaySoundFX(SoundManager.SoundSource.UI, sound);
        var (creatures, person) = (winner.Creatures, winner.CharacterView);
        if (creatures.Count == 0)
            return;
        middle = creatures.Aggregate(Vector3.Zero, static (sum, x) => sum + x.Node.Position) / creatures.Count;
        bool isPersonInRow = person != null && (creatures.Count < MostInRow || Engine.Screen.IsBroad);
        int inRow = creatures.Count + (isPersonInRow ? 1 : 0);
        var turn = Rotation.FromEuler(tilt, camera.Node.Euler.Y, 0);
        float view = 2 * MathF.Tan(camera.FieldOfView * Rotation.ToRadians / 2);
        float distance = Math.Max(height, (room * (inRow - 1) + wings) / camera.Aspect) / view;
        var eye = middle + Vector3.UnitY * middleHeight - Vector3.Transform(Vector3.UnitZ, turn) * distance;
        var right = camera.Node.Right;
        var ahead = Vector3.Normalize((eye - middle) with { Y = 0 });

        // Whoever stands before the row stands in a gap of it.
        float gap = inRow % 2 == 0 ? 0 : room / 2;
        if (person != null)
            Go(person.Node, isPersonInRow ? Place(0) + ahead * step : middle + ahead * front - right * gap, eye);
        if (winner.PetCreature is { } pet)
            Go(pet.Node, middle + ahead * petFront + right * gap, eye);
        for (int i = 0; i < creatures.Count; i++)
            StartRoutine(Leap(creatures[i], Place(inRow - creatures.Count + i), eye, LeapSeconds * (i + 1)));
        StartRoutine(Approach(camera.Node, eye, turn));

        Vector3 Place(int order) => middle + right * (room * (order - (inRow - 1) / 2f));
    }

    public void ThrowConfetti() => ParticleFx.FireAndForget(confettiPrefab, Node, middle, scale: fxScale);

    private static void Go(Node node, Vector3 place, Vector3 eye)
    {
        var turn = node.Parent == null ? Quaternion.Identity : Quaternion.Inverse(node.Parent.Rotation);
        node.MoveToWorld(place, LeapSeconds).Eased(Ease.InOutSine);
        node.TurnTo(turn * LookAt(eye, place), LeapSeconds).Eased(Ease.InOutSine);
    }

    private static Quaternion LookAt(Vector3 eye, Vector3 place) => Rotation.Look((eye - place) with { Y = 0 });

    /// <summary>The last numbers can be read before the picture moves.</summary>
    private static IEnumerator Approach(Node camera, Vector3 eye, Quaternion turn)
    {
        while (FlyingNumbers.S.HasTexts)
            yield return null;
        camera.MoveToWorld(eye, CameraSeconds).Eased(Ease.InOutSine);
        camera.TurnTo(turn, CameraSeconds).Eased(Ease.InOutSine);
    }

    private IEnumerator Leap(BattleCreature creature, Vector3 place, Vector3 eye, float wait)
    {
        yield return Wait.Seconds(wait);
        var (view, moves) = ((CreatureView)creature.View, creature.Params.View.cJump);
        ParticleFx.FireAndForget(starsPrefab, Node, view.TargetRef.Position, scale: fxScale);
        CreatureView.PlaySound(moves.sounds);
        creature.Node.MoveToWorld(place, LeapSeconds).Eased(Ease.InOutSine);
        while (creature.IsAlive)
        {
            creature.Owner.GetOrAddComponent<BattleTurning>().Wanted = LookAt(eye, place);
            yield return view.PlayAndWaitAsync(CreatureView.SelectWithWeight(moves.random));
        }
    }
}
