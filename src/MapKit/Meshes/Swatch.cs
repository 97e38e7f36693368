namespace MapKit;

/// <summary>
/// The places of a <see cref="MapLook"/>'s palette. A vertex names a place and not a colour, so that day, night and other worlds
/// change without building anything anew.
/// </summary>
public enum Swatch : byte
{
    Earth,
    Park,
    Garden,
    Paved,
    Square,
    Wood,
    Sand,
    Pitch,
    Water,
    Shore,
    Kerb,
    MinorRoad,
    MajorRoad,
    Path,
    Marking,

    /// <summary>The first of five; the numbers up to <see cref="PublicWall"/> are the others.</summary>
    Wall,
    PublicWall = Wall + 5,

    /// <summary>The first of four.</summary>
    Roof,
    PublicRoof = Roof + 4,
    FlatRoof,
    Trunk,

    /// <summary>The first of three.</summary>
    Leaf,
    Fir = Leaf + 3,
    Blossom,
    Rock,
    RockTop,
    Crystal,
    LampPost,
    Lamp,
    Count,
}
