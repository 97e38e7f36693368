/*
 * Clears IsAttack on entry, so one request leads into the attack only once.
 */
namespace OrvikClient.Figures;

internal sealed class PetAttackBehaviour : StateBehaviour
{
    public override void OnEnter(StateMachine machine) => machine.SetBool(PetStates.IsAttack, false);
}
