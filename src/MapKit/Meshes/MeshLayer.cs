namespace MapKit;

/// <summary>
/// The layers of a tile. The flat ones lie in one plane and are told apart by their order alone:
/// each is drawn for all tiles before the next one begins.
/// </summary>
public enum MeshLayer
{
    Land,
    Shore,
    Water,
    RoadEdge,
    Road,

    /// <summary>Lane markings and zebra crossings.</summary>
    Marking,

    /// <summary>The gardens that houses leave where they lie down; blended.</summary>
    Plot,

    /// <summary>Soft shade at the foot of houses, and the edges of their gardens; blended.</summary>
    Contact,

    /// <summary>Light that lamps throw on the ground; added.</summary>
    LampLight,

    /// <summary>Houses, bridges and lamp posts: everything with a height but trees.</summary>
    Solid,
    Trees,

    /// <summary>The same trees with few faces, for tiles further away and for shadows.</summary>
    FarTrees,
    Count,
}
