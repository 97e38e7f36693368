namespace OrvikClient.App;

/// <summary>The layout of the interface: for long screens or for broad ones.</summary>
public enum UISizeType
{
    Phone = 0,
    Tablet = 1,
}
