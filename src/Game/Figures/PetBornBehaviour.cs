/*
 * Clears IsBorns on entry, so one request leads into the state only once.
 */
namespace OrvikClient.Figures;

internal sealed class PetBornBehaviour : StateBehaviour
{
    public override void OnEnter(StateMachine machine) => machine.SetBool(PetStates.IsBorns, false);
}
