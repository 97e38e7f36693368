namespace OrvikClient.Catching;

/// <summary>What can happen to a creature that is being caught.</summary>
public enum ActionType
{
    StartCatching = 0,
    Damaged = 1,
    CreatureAttackFailed = 2,
    Frozen = 3,

    /// <summary>What it was doing is done, a freeze included.</summary>
    Completed = 4,

    /// <summary>The catch is decided.</summary>
    CatchCompleted = 5,
}
