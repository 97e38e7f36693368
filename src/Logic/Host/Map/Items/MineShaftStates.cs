namespace RuvAzor.Host;

public enum MineShaftStates
{
    Protected = 0,
    Empty = 1,
    Active = 2,

    /// <summary>Worked out, but its world is not loaded.</summary>
    PendingRemoval = 3,
}
