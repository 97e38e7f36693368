namespace OrvikClient.Figures;

/// <summary>The end of a dig decides whether something was found.</summary>
internal sealed class DigWarning(PetView pet) : StateBehaviour
{
    public override void OnEnter(StateMachine machine)
    {
        machine.SetBool(PetStates.IsDigging, false);
        pet.SpawnDiggedItem();
    }

    public override void OnExit(StateMachine machine)
    {
        if (!machine.GetBool(PetStates.IsWarning))
            pet.SetPetHintVisible(false);
    }
}
