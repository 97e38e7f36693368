/*
 * Lays out the graph of a creature that never really strikes. States name their targets by type,
 * and these are looked up only when taken, so a state may lead to one added further down.
 */
using OrvikClient.Fx;

namespace OrvikClient.Catching;

/// <summary>Walks, jumps aside, runs when it is hit and now and then pretends to attack.</summary>
public class Behaviour_Default(CatchableCreature owner, Vector3 playerPos, IUpdateController updater) : AIBehaviour(owner, playerPos, updater)
{
    protected override void BuildGraph(CatchableCreature owner)
    {
        var times = owner.View.Parameters!.Catching;
        State<StateEntryPoint>().Transition<StateMove>(ActionType.StartCatching);
        // Shares are weights for a draw: a hit leads to the feigned attack in roughly four of five
        // cases.
        State<StateIdle>()
            .Transition<StateSimulateAttack>(ActionType.Damaged, 0.8f)
            .Transition<StateMove>(ActionType.Damaged, 0.2f);
        // No exit for Damaged, so a hit doesn't interrupt it.
        State<StateSimulateAttack>().Transition<StateIdle>(0.6f).Transition<StateMove>(0.4f);
        State<StateMove>().SetTimeout(times.tMoveTimeoutSec)
            .Transition<StateIdle>()
            .Transition<StateSpeedUp>(ActionType.Damaged, 0.8f)
            .Transition<StateIdle>(ActionType.Damaged, 0.1f)
            .Transition<StateJump>(ActionType.Damaged, 0.1f);
        State<StateJump>().Transition<StateSpeedUp>();
        State<StateSpeedUp>().SetTimeout(times.tSpeedupTimeoutSec)
            .Transition<StateMove>()
            .Transition<StateMove>(ActionType.Damaged, 0.7f)
            .Transition<StateJump>(ActionType.Damaged, 0.3f);
        // This state and StateIdle must be in the graph, or Build logs an error and adds neither
        // freezing nor the end of the catch. The ways into it come from there.
        State<StateFreeze>().Transition<StateMove>(0.7f).Transition<StateSimulateAttack>(0.3f);
    }
}
