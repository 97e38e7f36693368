namespace OrvikClient.Data;

/// <summary>How much room a creature takes among others in battle.</summary>
public enum ViewSize
{
    Small = 0,
    Medium = 1,
    Big = 2,
}
