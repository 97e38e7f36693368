namespace OrvikClient.Map;

/// <summary>What became of a tap on the ground.</summary>
public enum ManualPositionResult
{
    ToClose = 0,
    ToFar = 1,
    Proper = 2,
    NoEnergy = 3,
}
