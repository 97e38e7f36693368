using System.Numerics;
using System.Runtime.InteropServices;

namespace MapKit;

/// <summary>
/// A vertex as the graphics card takes it, 24 bytes. Positions are metres from the tile's north-west corner:
/// x east, y up, z <b>south</b>, which makes front faces run counter-clockwise.
/// </summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public struct MapVertex
{
    public const int Size = 24;

    public Vector3 Position;
    public sbyte NormalX;
    public sbyte NormalY;
    public sbyte NormalZ;
    private readonly sbyte unused;
    public Swatch Swatch;

    /// <summary>Baked shade, 255 is full light. On flat shade and lamp light it is the strength.</summary>
    public byte Shade;

    /// <summary>One number per house or tree, for small differences.</summary>
    public byte Seed;
    public Surface Surface;

    /// <summary>Windows along the wall and floors up it, times <see cref="WallScale"/>.</summary>
    public short Window;
    public short Floor;

    public const int WallScale = 64;

    public MapVertex(Vector3 position, Vector3 normal, Swatch swatch, byte shade = 255, byte seed = 128, Surface surface = Surface.Plain)
    {
        Position = position;
        NormalX = (sbyte)(normal.X * 127);
        NormalY = (sbyte)(normal.Y * 127);
        NormalZ = (sbyte)(normal.Z * 127);
        Swatch = swatch;
        Shade = shade;
        Seed = seed;
        Surface = surface;
    }
}
