using OrvikClient.Helpers;
using OrvikClient.Map;
using RuvAzor.Data;

namespace OrvikClient.Figures;

/// <summary>Goes where the pet wants to be: softly at the player's side, straight to a place to dig.</summary>
internal sealed class PetWalkBehaviour(PetView pet) : StateBehaviour
{
    /// <summary>So near to the player it looks where he looks.</summary>
    private const float RotMinRange = 10;

    private const float TurnSeconds = 0.5f;

    /// <summary>Seconds in which it has nearly arrived.</summary>
    private const float FollowSeconds = 0.6f;

    private const float DigWaySeconds = 1.2f;

    private Vector3 velocity;
    private bool isDigging;

    public override void OnEnter(StateMachine machine)
    {
        machine.SetBool(PetStates.IsIdle, false);
        velocity = Vector3.Zero;
        isDigging = machine.GetBool(PetStates.IsDigging);
    }

    public override void OnUpdate(StateMachine machine)
    {
        float seconds = Engine.Current.Frame.Delta;
        var node = pet.Node;
        var target = pet.GetTargetPos;
        node.Position = Smoothing.Damp(node.Position, target, ref velocity, isDigging ? DigWaySeconds : FollowSeconds, seconds);
        var direction = Vector3.Distance(node.Position, MapPlaceManager.PlayerPos) > RotMinRange || isDigging
            ? target - node.Position
            : CharacterViewController.S.CharacterRef.Forward;
        if (direction.ToXZ().LengthSquared() > 1e-4f)
            node.Rotation = Quaternion.Slerp(node.Rotation, Rotation.Look(direction.ToX0Z(0)), Math.Min(1, seconds / TurnSeconds * 2));
    }
}
