namespace OrvikClient.Map;

/// <summary>How the player gets to a new place.</summary>
public enum MovementType
{
    /// <summary>He is there at once.</summary>
    Instant = 0,
    Normal = 1,
    Fast = 2,
}
