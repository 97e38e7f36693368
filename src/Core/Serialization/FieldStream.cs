namespace LibCore.Serialization;

/// <summary>
/// One record's fields on their way into or out of a document. Each operation writes the value it is given and returns it,
/// or ignores it and returns the value it has read.
/// </summary>
public sealed class FieldStream
{
    private readonly BinaryWriter? writer;
    private readonly BinaryReader? reader;

    public FieldStream(BinaryWriter writer) => this.writer = writer;

    public FieldStream(BinaryReader reader) => this.reader = reader;

    public bool IsReading => reader != null;

    /// <summary>A field with an encoding of its own.</summary>
    public T Custom<T>(T value, Action<BinaryWriter, T> write, Func<BinaryReader, T> read)
    {
        if (reader != null)
            return read(reader);
        write(writer!, value);
        return value;
    }

    public bool Bool(bool v) => Custom(v, static (s, x) => s.Write(x), static s => s.ReadBoolean());

    public byte Byte(byte v) => Custom(v, static (s, x) => s.Write(x), static s => s.ReadByte());

    public short Int16(short v) => Custom(v, static (s, x) => s.Write(x), static s => s.ReadInt16());

    public int Int32(int v) => Custom(v, static (s, x) => s.Write(x), static s => s.ReadInt32());

    public uint UInt32(uint v) => Custom(v, static (s, x) => s.Write(x), static s => s.ReadUInt32());

    public long Int64(long v) => Custom(v, static (s, x) => s.Write(x), static s => s.ReadInt64());

    public float Float32(float v) => Custom(v, static (s, x) => s.Write(x), static s => s.ReadSingle());

    public double Float64(double v) => Custom(v, static (s, x) => s.Write(x), static s => s.ReadDouble());

    /// <summary>A text; a missing one is written as the empty text and so never read back as missing.</summary>
    public string Text(string? v) => Custom(v ?? "", static (s, x) => s.Write(x), static s => s.ReadString());

    public Guid Guid(Guid v) => Custom(v, static (s, x) => s.Write(x), static s => s.ReadGuid());

    public DateTime DateTime(DateTime v) => Custom(v, static (s, x) => s.Write(x), static s => s.ReadDateTime());

    public TimeSpan TimeSpan(TimeSpan v) => Custom(v, static (s, x) => s.Write(x), static s => s.ReadTimeSpan());

    public Range Range(Range v) => Custom(v, static (s, x) => s.Write(x), static s => s.ReadRange());

    public RangeF RangeF(RangeF v) => Custom(v, static (s, x) => s.Write(x), static s => s.ReadRangeF());

    public Position2 Position2(Position2 v) => Custom(v, static (s, x) => s.Write(x), static s => s.ReadPosition2());

    public Position2f Position2f(Position2f v) => Custom(v, static (s, x) => s.Write(x), static s => s.ReadPosition2f());

    public T Enum<T>(T v)
        where T : struct, System.Enum => Custom(v, static (s, x) => s.WriteEnum(x), static s => s.ReadEnum<T>());

    /// <summary>A value that may be missing: a flag, then the value as <paramref name="field"/> handles it.</summary>
    public T? Optional<T>(T? v, Func<FieldStream, T, T> field)
        where T : struct => Bool(v.HasValue) ? field(this, v.GetValueOrDefault()) : null;

    /// <summary>A record of a known class, or none.</summary>
    public T? Record<T>(T? v)
        where T : class, IFastSerializable, new() => Custom(v, static (s, x) => s.Write(x), static s => s.Read<T>());

    /// <summary>A record that is always there: its fields follow without a flag.</summary>
    public T Inline<T>(T v)
        where T : class, IFastSerializable, new() => Custom(v, static (s, x) => x.Write(s), static s =>
        {
            var result = new T();
            result.Read(s);
            return result;
        });

    /// <summary>A record of a polymorphic family, or none.</summary>
    public T? Abstract<T>(T? v)
        where T : class, IAbstractSerializable =>
        Custom(v, static (s, x) => s.WriteAbstract(x), static s => s.ReadAbstract<T>());

    /// <summary>Records in a row. The encoding could leave out single elements; no record's list does, so a gap is refused.</summary>
    public T[]? Array<T>(T[]? v)
        where T : class, IFastSerializable, new() =>
        Custom(v, static (s, x) => s.Write(x), static s => WithoutGaps<T, T[]>(s.ReadArray<T>()!));

    public List<T>? List<T>(List<T>? v)
        where T : class, IFastSerializable, new() =>
        Custom(v, static (s, x) => s.Write(x!), static s => WithoutGaps<T, List<T>>(s.ReadList<T>()!));

    public T[]? AbstractArray<T>(T[]? v)
        where T : class, IAbstractSerializable =>
        Custom(v, static (s, x) => s.WriteAbstract(x), static s => WithoutGaps<T, T[]>(s.ReadArrayAbstract<T>()!));

    public Dictionary<TKey, T>? Dictionary<TKey, T>(
        Dictionary<TKey, T>? v, Action<BinaryWriter, TKey> writeKey, Func<BinaryReader, TKey> readKey)
        where TKey : notnull
        where T : class, IFastSerializable, new() =>
        Custom(v, (s, x) => s.Write(x, writeKey), s => s.ReadDictionary<TKey, T>(readKey));

    public Dictionary<long, T>? Dictionary<T>(Dictionary<long, T>? v)
        where T : class, IFastSerializable, new() => Dictionary(v, KeySerializer.KeyInt64, KeySerializer.KeyInt64);

    public Dictionary<TKey, T>? Dictionary<TKey, T>(Dictionary<TKey, T>? v)
        where TKey : struct, System.Enum
        where T : class, IFastSerializable, new() =>
        Dictionary(v, FastSerializationExtensions.WriteEnum, FastSerializationExtensions.ReadEnum<TKey>);

    public Dictionary<TKey, T>? AbstractDictionary<TKey, T>(
        Dictionary<TKey, T>? v, Action<BinaryWriter, TKey> writeKey, Func<BinaryReader, TKey> readKey)
        where TKey : notnull
        where T : class, IAbstractSerializable =>
        Custom(v, (s, x) => s.WriteAbstract(x, writeKey), s => s.ReadDictionaryAbstract<TKey, T>(readKey));

    public Dictionary<long, T>? AbstractDictionary<T>(Dictionary<long, T>? v)
        where T : class, IAbstractSerializable => AbstractDictionary(v, KeySerializer.KeyInt64, KeySerializer.KeyInt64);

    public T[]? Enums<T>(T[]? v)
        where T : struct, System.Enum => Custom(v, static (s, x) => s.WriteEnumArray(x), static s => s.ReadEnumArray<T>());

    public int[]? Int32s(int[]? v) => Custom(v, static (s, x) => s.Write(x), static s => s.ReadInt32Array());

    public long[]? Int64s(long[]? v) => Custom(v, static (s, x) => s.Write(x), static s => s.ReadInt64Array());

    public float[]? Float32s(float[]? v) => Custom(v, static (s, x) => s.Write(x), static s => s.ReadSingleArray());

    public string[]? Texts(string[]? v) => Custom(v, static (s, x) => s.Write(x), static s => s.ReadStringArray());

    public bool[]? Bools(bool[]? v) => Custom(v, static (s, x) => s.WriteBooleanArray(x), static s => s.ReadBooleanArray());

    public byte[]? Bytes(byte[]? v) => Custom(v, static (s, x) => s.WriteByteArray(x), static s => s.ReadByteArray());

    public List<int>? Int32List(List<int>? v) => Custom(v, static (s, x) => s.WriteIntList(x), static s => s.ReadIntList());

    private static TList? WithoutGaps<T, TList>(TList? v)
        where T : class
        where TList : class, IList<T> =>
        v?.Contains(null!) == true ? throw new InvalidOperationException($"A {typeof(T).Name} is missing in a list") : v;
}
