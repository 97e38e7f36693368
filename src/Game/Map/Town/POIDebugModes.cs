namespace OrvikClient.Map;

/// <summary>Which places on the map carry their kind.</summary>
public enum POIDebugModes
{
    NONE = 0,

    /// <summary>Those that the game makes something of.</summary>
    REGISTERED_OBJECTS = 1,
    ALL_OBJECTS = 2,
}
