namespace OrvikClient.Catching;

public static class ActionTypeExtensions
{
    /// <summary>It never changes a decision that was taken already, and may wait for a better moment.</summary>
    public static bool CanIgnoreTransition(this ActionType t) => t is ActionType.Damaged or ActionType.Completed;
}
