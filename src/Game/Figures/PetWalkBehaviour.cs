/*
 * Moves the pet towards GetTargetPos while the walk state lasts. OnEnter notes whether the walk
 * leads to a dig and how far off it starts; OnUpdate derives the smoothing time, the clip speed
 * and the facing from that. The velocity carries over between frames, so each entry clears it.
 */
using OrvikClient.Helpers;
using OrvikClient.Map;

namespace OrvikClient.Figures;

/// <summary>Goes where the pet wants to be, with the quicker steps the further away that is.</summary>
internal sealed class PetWalkBehaviour(PetView pet) : StateBehaviour
{
    /// <summary>So near to the player it looks where he looks.</summary>
    private const float RotMinRange = 10;

    private const float TurnSeconds = 0.5f;

    /// <summary>Metres: whoever is further away hurries.</summary>
    private const float Far = 10;

    private Vector3 velocity;
    private bool isDigging;
    private float startDist;

    /// <summary>1 is far.</summary>
    private float Distance => Vector3.Distance(pet.Node.Position, pet.GetTargetPos) / Far;

    public override void OnEnter(StateMachine machine)
    {
        machine.SetBool(PetStates.IsIdle, false);
        velocity = Vector3.Zero;
        isDigging = machine.GetBool(PetStates.IsDigging);
        // Kept above zero because OnUpdate divides by it.
        startDist = Math.Max(Distance, 0.01f);
    }

    public override void OnUpdate(StateMachine machine)
    {
        float seconds = Engine.Current.Frame.Delta;
        var node = pet.Node;
        var target = pet.GetTargetPos;
        var (data, distance) = (pet.GetMovementTime(), Distance);
        // On the ground, 20 metres give a distance of 2: 1.5 * 0.6 * 2 = 1.8 seconds towards a
        // dig, otherwise 0.45 * 2 = 0.9. Under 10 metres without a dig it is 0.6.
        float time = isDigging ? data.TimeLerpingFactorDigMove * data.TimeLerping * distance
            : distance >= 1 ? data.TimeLerpingFactorAfterDigMove * distance
            : data.TimeLerping;
        // Towards a dig the speed falls from 2 at the start to 1 on arrival; otherwise it is 1 up
        // to 10 metres and 2 from 20 on.
        machine.Speed = 1 + (isDigging ? distance / startDist : Math.Clamp(distance - 1, 0, 1));
        node.Position = Smoothing.Damp(node.Position, target, ref velocity, time, data.SpeedTimeRatio * seconds);
        var direction = Vector3.Distance(node.Position, MapPlaceManager.PlayerPos) > RotMinRange || isDigging
            ? target - node.Position
            : CharacterViewController.S.CharacterRef.Forward;
        // With almost no horizontal direction there is nothing to turn to, so the rotation stays.
        if (direction.ToXZ().LengthSquared() > 1e-4f)
            node.Rotation = Quaternion.Slerp(node.Rotation, Rotation.Look(direction.ToX0Z(0)), Math.Min(1, seconds / TurnSeconds * 2));
    }

    public override void OnExit(StateMachine machine) => machine.Speed = 1;
}
