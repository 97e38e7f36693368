namespace OrvikClient.Map;

/// <summary>What drives the position.</summary>
public enum MotionMode
{
    /// <summary>An object of the scene.</summary>
    Avatar = 0,
    GPS = 1,

    /// <summary>A receiver that is not a part of the computer.</summary>
    EngineRemote = 2,
}
