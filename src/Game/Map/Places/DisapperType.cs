namespace OrvikClient.Map;

/// <summary>How a creature leaves the map.</summary>
public enum DisapperType
{
    Destruction = 0,
    Caught = 1,
    RunAway = 2,
}
