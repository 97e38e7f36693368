namespace OrvikClient.Logic;

/// <summary>What the player sees of a request to the lobby.</summary>
public enum OperationType
{
    Background = 0,
    BlockInputSilently = 1,
    BlockInputLoading = 2,
}
