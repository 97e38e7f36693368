/*
 * Lays out the graph of a creature that answers hits with real attacks. CanAttack is asked at the
 * moment of the hit, not while the graph is built, and without a running CatchManager it says no.
 */
using OrvikClient.Fx;

namespace OrvikClient.Catching;

/// <summary>Strikes back, so that the player has to ward it off.</summary>
public sealed class Behaviour_WithAttack(CatchableCreature owner, Vector3 playerPos, IUpdateController updater) : AIBehaviour(owner, playerPos, updater)
{
    protected override void BuildGraph(CatchableCreature owner)
    {
        var times = owner.View.Parameters!.Catching;

        // One attack at a time, and none that could not be warded off any more.
        static bool CanAttack() => CatchManager.S is { RequiredHighliteEffect: false } catching && catching.CatchTimer > catching.CatchParameters.lastTimeFadeSec;
        State<StateEntryPoint>().Transition<StateMove>(ActionType.StartCatching);
        // With the attack closed only StateMove is left, and a single open exit is taken without a
        // draw, whatever its share.
        State<StateIdle>()
            .Transition<StateAttackPlayer>(ActionType.Damaged, 0.8f, CanAttack)
            .Transition<StateMove>(ActionType.Damaged, 0.2f);
        // A failed attack ends this state at once, even if another exit was chosen before, since
        // CreatureAttackFailed can't be ignored.
        State<StateAttackPlayer>()
            .Transition<StateAttackFailed>(ActionType.CreatureAttackFailed)
            .Transition<StateIdle>(0.6f)
            .Transition<StateMove>(0.4f);
        State<StateAttackFailed>().Transition<StateIdle>(0.6f).Transition<StateMove>(0.4f);
        // Shares needn't add up to 1 among the open exits: without the attack 0.4, 0.1 and 0.1
        // remain, so speeding up rises to about two in three.
        State<StateMove>().SetTimeout(times.tMoveTimeoutSec)
            .Transition<StateIdle>()
            .Transition<StateAttackPlayer>(ActionType.Damaged, 0.4f, CanAttack)
            .Transition<StateSpeedUp>(ActionType.Damaged, 0.4f)
            .Transition<StateIdle>(ActionType.Damaged, 0.1f)
            .Transition<StateJump>(ActionType.Damaged, 0.1f);
        State<StateJump>().Transition<StateSpeedUp>();
        State<StateSpeedUp>().SetTimeout(times.tSpeedupTimeoutSec)
            .Transition<StateMove>()
            .Transition<StateAttackPlayer>(ActionType.Damaged, 0.4f, CanAttack)
            .Transition<StateJump>(ActionType.Damaged, 0.4f)
            .Transition<StateIdle>(ActionType.Damaged, 0.2f);
        State<StateFreeze>().Transition<StateMove>(0.7f).Transition<StateAttackPlayer>(0.3f);
    }
}
