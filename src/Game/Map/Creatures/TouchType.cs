namespace OrvikClient.Map;

/// <summary>What the player's fingers do with a placed creature.</summary>
public enum TouchType
{
    None = 0,
    Scale = 1,

    /// <summary>A press that may become a click or a drag.</summary>
    CheckMove = 2,
    Move = 3,
}
