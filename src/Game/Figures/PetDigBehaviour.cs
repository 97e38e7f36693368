/*
 * Sounds the dig once for each entry into the state.
 */
namespace OrvikClient.Figures;

internal sealed class PetDigBehaviour(PetView pet) : StateBehaviour
{
    public override void OnEnter(StateMachine machine) => pet.PlayDigSound();
}
