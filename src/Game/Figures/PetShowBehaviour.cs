namespace OrvikClient.Figures;

/// <summary>Hops with joy over what it has found.</summary>
internal sealed class PetShowBehaviour(PetView pet) : StateBehaviour
{
    public override void OnExit(StateMachine machine)
    {
        machine.SetBool(PetStates.IsWarning, false);
        pet.SetPetHintVisible(false);
    }
}
