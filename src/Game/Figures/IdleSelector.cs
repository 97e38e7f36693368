/*
 * Plays clips while the idle state lasts: each choice notes in end when its clip will be over, and
 * the first update after that chooses again.
 */
namespace OrvikClient.Figures;

/// <summary>Stands about, and now and then does something of its own; among others and in previews it keeps still.</summary>
internal sealed class IdleSelector(PetView pet) : StateBehaviour
{
    private const float FadeSeconds = 0.3f;

    private static readonly (string Clip, float Weight)[] Clips = [("Idle", 0.75f), ("IdleExtra", 0.25f)];

    private float end;

    public override void OnEnter(StateMachine machine)
    {
        machine.SetBool(PetStates.IsIdle, true);
        Choose(machine);
    }

    public override void OnUpdate(StateMachine machine)
    {
        if (machine.StateTime >= end)
            Choose(machine);
    }

    private void Choose(StateMachine machine)
    {
        bool isCalm = pet.InitType is PetView.PetInitType.Battle or PetView.PetInitType.Preview;
        // The two weights add up to 1, so only the first is compared: a roll of 0.6 gives Idle,
        // one of 0.8 IdleExtra.
        string clip = isCalm || Engine.Current.Luck.NextSingle() <= Clips[0].Weight ? Clips[0].Clip : Clips[1].Clip;
        if (machine.GetComponent<ClipPlayer>() is not { } player || player.Find(clip) is not { } found)
            return;
        end = machine.StateTime + found.Length;
        // A clip that is already current is not started again; only end moves on.
        if (player.Current != found)
            player.Play(found, FadeSeconds);
    }
}
