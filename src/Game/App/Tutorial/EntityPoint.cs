namespace OrvikClient.App;

/// <summary>Something of the first steps that stands on the map, where its object is.</summary>
public sealed class EntityPoint : Component
{
    /// <summary>The creature or chest that is seen.</summary>
    public long ViewDataRef { get; set; }

    /// <summary>The creature that the player gets for it.</summary>
    public long ActualDataRef { get; set; }

    public Node PositionRef => Node;
}
