/*
 * Stores a point as two bare numbers, x before y: 16 bytes for Position2, 8 for Position2f. No
 * type mark is written, so the reader must know which to expect.
 */
namespace LibCore.Serialization;

public static class Position2Serialization
{
    public static void Write(this BinaryWriter s, Position2 p)
    {
        s.Write(p.x);
        s.Write(p.y);
    }

    public static Position2 ReadPosition2(this BinaryReader s) => new(s.ReadDouble(), s.ReadDouble());
}

public static class Position2fSerialization
{
    public static void Write(this BinaryWriter s, Position2f p)
    {
        s.Write(p.x);
        s.Write(p.y);
    }

    public static Position2f ReadPosition2f(this BinaryReader s) => new(s.ReadSingle(), s.ReadSingle());
}
