namespace OrvikClient.Platform;

public enum TrackTutorialMode
{
    /// <summary>By the event's category.</summary>
    Default = 0,

    /// <summary>Among the tutorial's steps, whatever the event is.</summary>
    ForceTutorialGroup = 1,
}
