namespace MapKit;

/// <summary>What covers a spot of ground; several at once where things overlap.</summary>
[Flags]
internal enum Cover : ushort
{
    Open = 0,
    Park = 1,
    Garden = 2,
    Wood = 4,
    Green = Park | Garden | Wood,
    Pavement = 8,
    Carriageway = 16,
    Water = 32,
    House = 64,
    Tree = 128,
    Hedge = 256,

    /// <summary>A lamp with the room it wants.</summary>
    Lamp = 512,
}
