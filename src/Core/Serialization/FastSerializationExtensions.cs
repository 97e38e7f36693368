using System.Runtime.InteropServices;

namespace LibCore.Serialization;

/// <summary>The element encodings of the binary record format, as operations of its writer and reader.</summary>
public static class FastSerializationExtensions
{
    private const int Missing = -1;

    /// <summary>Strangers' data nests no deeper either.</summary>
    private const int DeepestRecord = 64;

    /// <summary>A collection gets no more room before its elements have come, whatever count it announces.</summary>
    private const int FirstRoom = 64;

    /// <summary>How many records are being read, one inside another.</summary>
    [ThreadStatic] private static int depth;

    public static void Write<T>(this BinaryWriter s, T? v)
        where T : class, IFastSerializable
    {
        s.Write(v != null);
        v?.Write(s);
    }

    public static T? Read<T>(this BinaryReader s)
        where T : class, IFastSerializable, new()
    {
        if (!s.ReadBoolean())
            return null;
        var result = new T();
        ReadInside(s, result);
        return result;
    }

    public static void WriteAbstract<T>(this BinaryWriter s, T? v)
        where T : class, IAbstractSerializable
    {
        s.Write(v != null);
        if (v == null)
            return;
        FastSerializer.WriteTypeData(s, v.GetType());
        v.Write(s);
    }

    public static T? ReadAbstract<T>(this BinaryReader s)
        where T : class, IAbstractSerializable
    {
        if (!s.ReadBoolean())
            return null;
        var result = (T)FastSerializer.ReadNewInstance(s);
        ReadInside(s, result);
        return result;
    }

    public static void Write<T>(this BinaryWriter s, T?[]? v)
        where T : class, IFastSerializable => WriteAll(s, v, static (w, x) => w.Write(x));

    public static T?[]? ReadArray<T>(this BinaryReader s)
        where T : class, IFastSerializable, new() => ReadAll(s, static r => r.Read<T>());

    public static void Write<T>(this BinaryWriter s, IList<T?>? v)
        where T : class, IFastSerializable => WriteAll(s, v, static (w, x) => w.Write(x));

    public static List<T?>? ReadList<T>(this BinaryReader s)
        where T : class, IFastSerializable, new() => ReadAllToList(s, static r => r.Read<T>());

    public static void WriteAbstract<T>(this BinaryWriter s, T?[]? v)
        where T : class, IAbstractSerializable => WriteAll(s, v, static (w, x) => w.WriteAbstract(x));

    public static T?[]? ReadArrayAbstract<T>(this BinaryReader s)
        where T : class, IAbstractSerializable => ReadAll(s, static r => r.ReadAbstract<T>());

    public static void Write<TKey, T>(this BinaryWriter s, IDictionary<TKey, T>? v, Action<BinaryWriter, TKey> writeKey)
        where T : class, IFastSerializable => WriteEntries(s, v, writeKey, static (w, x) => w.Write(x));

    public static Dictionary<TKey, T>? ReadDictionary<TKey, T>(this BinaryReader s, Func<BinaryReader, TKey> readKey)
        where TKey : notnull
        where T : class, IFastSerializable, new() => ReadEntries(s, readKey, static r => r.Read<T>());

    public static void WriteAbstract<TKey, T>(
        this BinaryWriter s, IDictionary<TKey, T>? v, Action<BinaryWriter, TKey> writeKey)
        where T : class, IAbstractSerializable => WriteEntries(s, v, writeKey, static (w, x) => w.WriteAbstract(x));

    public static Dictionary<TKey, T>? ReadDictionaryAbstract<TKey, T>(
        this BinaryReader s, Func<BinaryReader, TKey> readKey)
        where TKey : notnull
        where T : class, IAbstractSerializable => ReadEntries(s, readKey, static r => r.ReadAbstract<T>());

    public static void WriteEnum<T>(this BinaryWriter s, T v)
        where T : struct, Enum
    {
        if (!Enums.IsDefined(v))
            throw new ArgumentException($"value '{v}' is not defined in enum {typeof(T).Name}");
        s.Write(Enums.ToNumber(v));
    }

    public static T ReadEnum<T>(this BinaryReader s)
        where T : struct, Enum => Enums.ToEnum<T>(s.ReadInt32());

    public static void WriteEnumArray<T>(this BinaryWriter s, T[]? v)
        where T : struct, Enum => WriteAll(s, v, static (w, x) => w.WriteEnum(x));

    public static T[]? ReadEnumArray<T>(this BinaryReader s)
        where T : struct, Enum => ReadAll(s, static r => r.ReadEnum<T>());

    public static void Write(this BinaryWriter s, Guid v)
    {
        Span<byte> bytes = stackalloc byte[16];
        v.TryWriteBytes(bytes);
        s.Write(bytes);
    }

    public static Guid ReadGuid(this BinaryReader s)
    {
        Span<byte> bytes = stackalloc byte[16];
        s.ReadExactly(bytes);
        return new Guid(bytes);
    }

    public static void Write(this BinaryWriter s, DateTime v)
    {
        s.Write(v.Kind == DateTimeKind.Utc);
        s.Write(v.Ticks);
    }

    public static DateTime ReadDateTime(this BinaryReader s)
    {
        var kind = s.ReadBoolean() ? DateTimeKind.Utc : DateTimeKind.Local;
        return new DateTime(s.ReadInt64(), kind);
    }

    public static void Write(this BinaryWriter s, TimeSpan v) => s.Write(v.Ticks);

    public static TimeSpan ReadTimeSpan(this BinaryReader s) => new(s.ReadInt64());

    public static void Write(this BinaryWriter s, Range v)
    {
        s.Write(v.min);
        s.Write(v.max);
    }

    public static Range ReadRange(this BinaryReader s) => new(s.ReadInt32(), s.ReadInt32());

    public static void Write(this BinaryWriter s, RangeF v)
    {
        s.Write(v.min);
        s.Write(v.max);
    }

    public static RangeF ReadRangeF(this BinaryReader s) => new(s.ReadSingle(), s.ReadSingle());

    public static void Write(this BinaryWriter s, string[]? v) => WriteAll(s, v, static (w, x) => w.Write(x));

    public static string[]? ReadStringArray(this BinaryReader s) => ReadAll(s, static r => r.ReadString());

    public static void WriteBooleanArray(this BinaryWriter s, bool[]? v) => WriteAll(s, v, static (w, x) => w.Write(x));

    public static bool[]? ReadBooleanArray(this BinaryReader s) => ReadAll(s, static r => r.ReadBoolean());

    public static void WriteIntList(this BinaryWriter s, IList<int>? v) => WriteAll(s, v, static (w, x) => w.Write(x));

    public static List<int>? ReadIntList(this BinaryReader s) => ReadAllToList(s, static r => r.ReadInt32());

    public static void WriteByteArray(this BinaryWriter s, byte[]? v)
    {
        s.Write(v?.Length ?? Missing);
        if (v != null)
            s.Write(v);
    }

    /// <summary>The one encoding that accepts data cut short: what is left is the array.</summary>
    public static byte[]? ReadByteArray(this BinaryReader s)
    {
        int count = s.ReadInt32();
        return count < 0 ? null : s.ReadBytes((int)Math.Min(count, BytesLeft(s)));
    }

    public static void Write(this BinaryWriter s, int[]? v) => WriteBlock(s, v);

    public static int[]? ReadInt32Array(this BinaryReader s) => ReadBlock<int>(s);

    public static void Write(this BinaryWriter s, long[]? v) => WriteBlock(s, v);

    public static long[]? ReadInt64Array(this BinaryReader s) => ReadBlock<long>(s);

    public static void Write(this BinaryWriter s, float[]? v) => WriteBlock(s, v);

    public static float[]? ReadSingleArray(this BinaryReader s) => ReadBlock<float>(s);

    /// <summary>
    /// Reads the count of a collection, negative for a missing one. An element takes at least <paramref name="elementSize"/> bytes,
    /// so a count that the rest of the data can't hold ends here, before any room is made for it.
    /// </summary>
    public static int ReadCount(this BinaryReader s, int elementSize = 1)
    {
        int count = s.ReadInt32();
        return (long)count * elementSize > BytesLeft(s) ? throw new EndOfStreamException() : count;
    }

    private static long BytesLeft(BinaryReader s) =>
        s.BaseStream.CanSeek ? s.BaseStream.Length - s.BaseStream.Position : int.MaxValue;

    private static void ReadInside(BinaryReader s, IFastSerializable record)
    {
        if (depth == DeepestRecord)
            throw new InvalidOperationException($"Records nest deeper than {DeepestRecord}");
        depth++;
        try
        {
            record.Read(s);
        }
        finally
        {
            depth--;
        }
    }

    private static void WriteAll<T>(BinaryWriter s, IList<T>? v, Action<BinaryWriter, T> write)
    {
        s.Write(v?.Count ?? Missing);
        for (int i = 0; i < v?.Count; i++)
            write(s, v[i]);
    }

    private static T[]? ReadAll<T>(BinaryReader s, Func<BinaryReader, T> read)
    {
        int count = s.ReadCount();
        if (count < 0)
            return null;
        var result = new T[Math.Min(count, FirstRoom)];
        for (int i = 0; i < count; i++)
        {
            if (i == result.Length)
                Array.Resize(ref result, (int)Math.Min(count, 2L * i));
            result[i] = read(s);
        }

        return result;
    }

    private static List<T>? ReadAllToList<T>(BinaryReader s, Func<BinaryReader, T> read)
    {
        int count = s.ReadCount();
        if (count < 0)
            return null;
        var result = new List<T>(Math.Min(count, FirstRoom));
        for (int i = 0; i < count; i++)
            result.Add(read(s));
        return result;
    }

    private static void WriteEntries<TKey, T>(
        BinaryWriter s, IDictionary<TKey, T>? v, Action<BinaryWriter, TKey> writeKey, Action<BinaryWriter, T> write)
    {
        s.Write(v?.Count ?? Missing);
        if (v == null)
            return;
        foreach (var (key, value) in v)
        {
            writeKey(s, key);
            write(s, value);
        }
    }

    private static Dictionary<TKey, T>? ReadEntries<TKey, T>(
        BinaryReader s, Func<BinaryReader, TKey> readKey, Func<BinaryReader, T?> read)
        where TKey : notnull
        where T : class
    {
        int count = s.ReadCount();
        if (count < 0)
            return null;
        var result = new Dictionary<TKey, T>(Math.Min(count, FirstRoom));
        for (int i = 0; i < count; i++)
            result.Add(readKey(s), read(s)!);
        return result;
    }

    private static void WriteBlock<T>(BinaryWriter s, T[]? v)
        where T : unmanaged
    {
        s.Write(v?.Length ?? Missing);
        s.Write(MemoryMarshal.AsBytes<T>(v));
    }

    private static T[]? ReadBlock<T>(BinaryReader s)
        where T : unmanaged
    {
        int count = s.ReadCount(Marshal.SizeOf<T>());
        if (count < 0)
            return null;
        var result = new T[count];
        s.BaseStream.ReadExactly(MemoryMarshal.AsBytes(result.AsSpan()));
        return result;
    }
}
