namespace MapKit;

/// <summary>How a vertex's surface is drawn beyond its colour.</summary>
public enum Surface : byte
{
    Plain,

    /// <summary>A house wall; its texture coordinates count windows and floors.</summary>
    Wall,

    /// <summary>A wall with shops on its lowest floor.</summary>
    ShopWall,
    Leaves,
    Water,

    /// <summary>Shines by itself when the look lights its lamps.</summary>
    Lamp,

    /// <summary>Always shines.</summary>
    Crystal,
}
