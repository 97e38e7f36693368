namespace OrvikClient.Platform;

/// <summary>Which network a video comes from.</summary>
public enum AdSource
{
    EngineAdNetwork = 0,
    AdMob = 1,
}
