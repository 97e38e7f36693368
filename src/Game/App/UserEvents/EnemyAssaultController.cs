namespace OrvikClient.App;

/// <summary>Another player may have attacked while this one was away.</summary>
public static class EnemyAssaultController
{
    /// <summary>Called once, when the game has loaded.</summary>
    public static void Initialize()
    {
    }

    /// <param name="lastActivityTimeTicks">By the rules' clock; 0 when it is not known.</param>
    public static void ProcessPlayerReturn(long lastActivityTimeTicks)
    {
    }
}
