namespace OrvikClient.Data;

/// <summary>What the elements do in a catch.</summary>
public enum CatchMechanicsMode
{
    Off = 1,
    UseResistance = 2,
    UseWeakness = 3,
}
