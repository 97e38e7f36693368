using System.Buffers.Binary;
using System.Text;
using MapKit;

namespace MapKitTests.Tiles;

/// <summary>Writes small tiles in the open vector tile format.</summary>
internal static class TileWriter
{
    public static byte[] Tile(params byte[][] layers) => [.. layers.SelectMany(x => Block(3, x))];

    public static byte[] Layer(string name, int extent, params TileFeature[] features)
    {
        string[] keys = [.. features.SelectMany(x => x.Properties).Select(x => x.Key).Distinct()];
        object[] values = [.. features.SelectMany(x => x.Properties).Select(x => x.Value).Distinct()];
        return
        [
            .. Block(1, Encoding.UTF8.GetBytes(name)),
            .. features.SelectMany(x => Block(2, Feature(x, keys, values))),
            .. keys.SelectMany(x => Block(3, Encoding.UTF8.GetBytes(x))),
            .. values.SelectMany(x => Block(4, Value(x))),
            .. Number(5 << 3),
            .. Number((ulong)extent),
            .. Number(15 << 3),
            .. Number(2),
        ];
    }

    public static TileFeature Shape(ShapeKind kind, TilePoint[] points, params (string Key, object Value)[] properties) =>
        new(7, kind, points, [points.Length], [.. properties.Select(x => KeyValuePair.Create(x.Key, x.Value))]);

    public static byte[] Block(int field, byte[] content) => [.. Number(((ulong)field << 3) | 2), .. Number((ulong)content.Length), .. content];

    public static byte[] Number(ulong value)
    {
        var bytes = new List<byte>();
        for (; value > 127; value >>= 7)
            bytes.Add((byte)(value | 128));
        return [.. bytes, (byte)value];
    }

    private static byte[] Signed(int value) => Number((uint)((value << 1) ^ (value >> 31)));

    private static byte[] Feature(TileFeature feature, string[] keys, object[] values)
    {
        var shape = new List<byte>();
        var at = default(TilePoint);
        for (int i = 0; i < feature.PartEnds.Length; i++)
        {
            var part = feature.Part(i).ToArray();
            shape.AddRange(Number(1 | (1 << 3)));
            Move(part[0]);
            if (feature.Kind != ShapeKind.Point)
            {
                shape.AddRange(Number(2 | ((ulong)(part.Length - 1) << 3)));
                foreach (var point in part[1..])
                    Move(point);
            }

            if (feature.Kind == ShapeKind.Polygon)
                shape.AddRange(Number(7 | (1 << 3)));
        }

        return
        [
            .. Number(1 << 3), .. Number(feature.Id),
            .. Block(2, [.. feature.Properties.SelectMany(x => Number((ulong)Array.IndexOf(keys, x.Key)).Concat(Number((ulong)Array.IndexOf(values, x.Value))))]),
            .. Number(3 << 3), .. Number((ulong)feature.Kind),
            .. Block(4, [.. shape]),
        ];

        void Move(TilePoint to)
        {
            shape.AddRange(Signed(to.X - at.X));
            shape.AddRange(Signed(to.Y - at.Y));
            at = to;
        }
    }

    private static byte[] Value(object value)
    {
        byte[] bytes = new byte[8];
        switch (value)
        {
            case string text:
                return Block(1, Encoding.UTF8.GetBytes(text));
            case double number:
                BinaryPrimitives.WriteDoubleLittleEndian(bytes, number);
                return [.. Number((3 << 3) | 1), .. bytes];
            case float number:
                BinaryPrimitives.WriteSingleLittleEndian(bytes, number);
                return [.. Number((2 << 3) | 5), .. bytes[..4]];
            case long number:
                return [.. Number(6 << 3), .. Number((ulong)((number << 1) ^ (number >> 63)))];
            case bool flag:
                return [.. Number(7 << 3), .. Number(flag ? 1u : 0)];
            default:
                throw new ArgumentException($"{value.GetType()} cannot stand in a tile", nameof(value));
        }
    }
}
