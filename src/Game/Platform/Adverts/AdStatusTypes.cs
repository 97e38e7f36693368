namespace OrvikClient.Platform;

/// <summary>What became of an advert.</summary>
public enum AdStatusTypes
{
    /// <summary>There is none to show.</summary>
    NOT_AVAIABLE = 0,
    SHOWN = 1,
    SKIPPED = 2,
    FAILED = 3,
}
