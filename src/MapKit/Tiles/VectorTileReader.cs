namespace MapKit;

/// <summary>
/// Reads the open vector tile format, packed or plain. A tile that breaks the format fails with <see cref="InvalidDataException"/>;
/// a single feature that makes no sense is left out.
/// </summary>
public static class VectorTileReader
{
    private const int TileLayerField = (3 << 3) | 2;

    private enum Command
    {
        MoveTo = 1,
        LineTo = 2,
        Close = 7,
    }

    public static VectorTile Read(byte[] bytes)
    {
        var tile = new FieldReader(Packing.IsGzip(bytes) ? Packing.Gunzip(bytes) : bytes);
        var layers = new List<TileLayer>();
        while (tile.HasMore)
        {
            ulong field = tile.Number();
            if (field == TileLayerField)
                layers.Add(ReadLayer(tile.Block()));
            else
                tile.Skip(field);
        }

        return new(layers);
    }

    private static TileLayer ReadLayer(ReadOnlySpan<byte> bytes)
    {
        string name = "";
        int extent = 4096;
        var keys = new List<string>();
        var values = new List<object?>();
        int featureCount = 0;
        for (var layer = new FieldReader(bytes); layer.HasMore;)
        {
            ulong field = layer.Number();
            switch (field >> 3, field & 7)
            {
                case (1, 2): name = layer.Text(); break;
                case (2, 2): layer.Skip(field); featureCount++; break;
                case (3, 2): keys.Add(layer.Text()); break;
                case (4, 2): values.Add(ReadValue(layer.Block())); break;
                case (5, 0): extent = (int)Math.Min(layer.Number(), int.MaxValue); break;
                default: layer.Skip(field); break;
            }
        }

        if (extent == 0)
            throw new InvalidDataException($"Layer '{name}' has no extent");

        // Keys and values stand behind the features that use them, so the features wait for a second look.
        var features = new List<TileFeature>(featureCount);
        for (var layer = new FieldReader(bytes); layer.HasMore;)
        {
            ulong field = layer.Number();
            if (field != ((2 << 3) | 2))
                layer.Skip(field);
            else if (ReadFeature(layer.Block(), keys, values) is { } feature)
                features.Add(feature);
        }

        return new(name, extent, features);
    }

    private static object? ReadValue(ReadOnlySpan<byte> bytes)
    {
        object? result = null;
        for (var value = new FieldReader(bytes); value.HasMore;)
        {
            ulong field = value.Number();
            switch (field >> 3, field & 7)
            {
                case (1, 2): result = value.Text(); break;
                case (2, 5): result = value.Single(); break;
                case (3, 1): result = value.Double(); break;
                case (4, 0): result = (long)value.Number(); break;
                case (5, 0): result = value.Number(); break;
                case (6, 0): result = value.SignedNumber(); break;
                case (7, 0): result = value.Number() != 0; break;
                default: value.Skip(field); break;
            }
        }

        return result;
    }

    private static TileFeature? ReadFeature(ReadOnlySpan<byte> bytes, List<string> keys, List<object?> values)
    {
        ulong id = 0;
        var kind = ShapeKind.Unknown;
        ReadOnlySpan<byte> tags = default;
        ReadOnlySpan<byte> shape = default;
        for (var feature = new FieldReader(bytes); feature.HasMore;)
        {
            ulong field = feature.Number();
            switch (field >> 3, field & 7)
            {
                case (1, 0): id = feature.Number(); break;
                case (2, 2): tags = feature.Block(); break;
                case (3, 0): kind = (ShapeKind)Math.Min(feature.Number(), 4); break;
                case (4, 2): shape = feature.Block(); break;
                default: feature.Skip(field); break;
            }
        }

        return kind is ShapeKind.Point or ShapeKind.Line or ShapeKind.Polygon
            && ReadProperties(tags, keys, values) is { } properties
            && ReadShape(shape, kind) is var (points, partEnds)
                ? new(id, kind, points, partEnds, properties)
                : null;
    }

    private static KeyValuePair<string, object>[]? ReadProperties(ReadOnlySpan<byte> bytes, List<string> keys, List<object?> values)
    {
        var result = new List<KeyValuePair<string, object>>();
        for (var tags = new FieldReader(bytes); tags.HasMore;)
        {
            ulong key = tags.Number();
            if (!tags.HasMore)
                return null;
            ulong value = tags.Number();
            if (key >= (ulong)keys.Count || value >= (ulong)values.Count)
                return null;
            if (values[(int)value] is { } known)
                result.Add(new(keys[(int)key], known));
        }

        return [.. result];
    }

    private static (TilePoint[] Points, int[] PartEnds)? ReadShape(ReadOnlySpan<byte> bytes, ShapeKind kind)
    {
        // Every point takes at least two bytes, which bounds what a lying count can ask for.
        var points = new List<TilePoint>(bytes.Length / 2);
        var partEnds = new List<int>();
        int x = 0;
        int y = 0;
        for (var shape = new FieldReader(bytes); shape.HasMore;)
        {
            ulong command = shape.Number();
            ulong count = command >> 3;
            switch ((Command)(command & 7))
            {
                case Command.Close:
                    continue;
                case Command.MoveTo when kind != ShapeKind.Point:
                    EndPart();
                    break;
                case Command.MoveTo or Command.LineTo:
                    break;
                default:
                    return null;
            }

            if (count * 2 > (ulong)shape.BytesLeft)
                return null;
            for (ulong i = 0; i < count; i++)
            {
                x = unchecked(x + (int)shape.SignedNumber());
                y = unchecked(y + (int)shape.SignedNumber());
                points.Add(new(x, y));
            }
        }

        EndPart();
        return points.Count > 0 ? (points.ToArray(), partEnds.ToArray()) : null;

        void EndPart()
        {
            if (points.Count > (partEnds.Count > 0 ? partEnds[^1] : 0))
                partEnds.Add(points.Count);
        }
    }
}
