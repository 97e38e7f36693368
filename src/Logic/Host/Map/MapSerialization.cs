using LibCore.Serialization;
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>The files of the map. Each names its profile; what belongs to another one, or has another form, reads as nothing.</summary>
internal static class MapSerialization
{
    private const int MaxQuads = 4096;

    private const byte Version = 15;

    public static void WriteStaticMap(BinaryWriter s, MapQuadStaticInfo[] quads)
    {
        WriteHeader(s);
        s.Write(quads.Length);
        foreach (var quad in quads)
        {
            s.Write(quad.Id);
            s.Write(quad.Points.Length == 0 ? 0 : quad.GridSize);
            s.Write(quad.Position);
            foreach (var point in quad.Points)
                s.Write(point);
        }
    }

    public static MapQuadStaticInfo[]? ReadStaticMap(BinaryReader s)
    {
        if (!ReadHeader(s))
            return null;
        int count = s.ReadInt32();
        if (count is < 0 or > MaxQuads)
            return null;

        var generation = StaticData.S.Settings.MapGeneration;
        var quads = new MapQuadStaticInfo[count];
        for (int i = 0; i < count; i++)
        {
            int id = s.ReadInt32();
            int gridSize = s.ReadInt32();
            if (gridSize != 0 && gridSize != generation.GridCount)
                return null;
            var quad = new MapQuadStaticInfo
            {
                Id = id,
                Position = s.ReadGlobalCoordinates(),
                HalfSize = generation.QuadSizeMeters * 0.5f,
                GridSize = generation.GridCount,
                Points = new Position2f[gridSize * gridSize],
            };
            for (int p = 0; p < quad.Points.Length; p++)
                quad.Points[p] = s.ReadPosition2f();
            quads[i] = quad;
        }

        return quads;
    }

    public static void WriteDynamicMap<T>(BinaryWriter s, T content)
        where T : class, IFastSerializable
    {
        WriteHeader(s);
        s.Write(content);
    }

    public static T? ReadDynamicMap<T>(BinaryReader s)
        where T : class, IFastSerializable, new() => ReadHeader(s) ? s.Read<T>() : null;

    private static void WriteHeader(BinaryWriter s)
    {
        s.Write(Version);
        s.Write(ServerProfile.S.Id);
    }

    private static bool ReadHeader(BinaryReader s) => s.ReadByte() == Version && s.ReadInt64() == ServerProfile.S.Id;
}
