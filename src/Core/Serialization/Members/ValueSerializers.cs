using System.Collections.Concurrent;

namespace LibCore.Serialization.Members;

/// <summary>How values of every declared type are written.</summary>
internal sealed class ValueSerializers(ClassSerializers classes)
{
    private readonly ConcurrentDictionary<Type, ICustomSerializer> known = new(new Dictionary<Type, ICustomSerializer>
    {
        [typeof(int)] = new Plain<int>((s, x) => s.Write(x), s => s.ReadInt32()),
        [typeof(long)] = new Plain<long>((s, x) => s.Write(x), s => s.ReadInt64()),
        [typeof(float)] = new Plain<float>((s, x) => s.Write(x), s => s.ReadSingle()),
        [typeof(string)] = new Plain<string?>((s, x) => s.Write(x ?? ""), s => s.ReadString()),
        [typeof(bool)] = new Plain<bool>((s, x) => s.Write(x), s => s.ReadBoolean()),
        [typeof(short)] = new Plain<short>((s, x) => s.Write(x), s => s.ReadInt16()),
        [typeof(Position2)] = new Plain<Position2>((s, x) => s.Write(x), s => s.ReadPosition2()),
        [typeof(Position2f)] = new Plain<Position2f>((s, x) => s.Write(x), s => s.ReadPosition2f()),
        [typeof(Guid)] = new Plain<Guid>((s, x) => s.Write(x), s => s.ReadGuid()),
        [typeof(TimeSpan)] = new Plain<TimeSpan>((s, x) => s.Write(x), s => s.ReadTimeSpan()),

        // The three differ from the record format: nothing is put in order, and a date keeps its kind.
        [typeof(Range)] = new Plain<Range>(
            (s, x) => s.Write(x), s => new Range { min = s.ReadInt32(), max = s.ReadInt32() }),
        [typeof(RangeF)] = new Plain<RangeF>(
            (s, x) => s.Write(x), s => new RangeF { min = s.ReadSingle(), max = s.ReadSingle() }),
        [typeof(DateTime)] = new Plain<DateTime>(
            (s, x) =>
            {
                s.Write(x.Ticks);
                s.Write((byte)x.Kind);
            },
            s => new DateTime(s.ReadInt64(), (DateTimeKind)s.ReadByte())),
        [typeof(byte[])] = new Plain<byte[]?>(
            (s, x) => s.WriteByteArray(x ?? []), s => s.ReadByteArray()),
    });

    public ValueSerializer<T> Of<T>() => (ValueSerializer<T>)Of(typeof(T));

    public ICustomSerializer Of(Type type) => known.GetOrAdd(type, Create);

    public void Add(ICustomSerializer serializer)
    {
        var typed = serializer.GetType().IsSubclassOf(typeof(ValueSerializer<>).MakeGenericType(serializer.SerializableType))
            ? serializer
            : Make(typeof(Boxed<>), [serializer.SerializableType], serializer);
        if (!known.TryAdd(serializer.SerializableType, typed))
            throw new ArgumentException($"{serializer.SerializableType.FullName} has a serializer already");
    }

    private static ICustomSerializer Make(Type definition, Type[] arguments, params object[] parts) =>
        (ICustomSerializer)Activator.CreateInstance(definition.MakeGenericType(arguments), parts)!;

    private ICustomSerializer Create(Type type)
    {
        if (Nullable.GetUnderlyingType(type) is { } inner)
            return Make(typeof(OptionalSerializer<>), [inner], Of(inner));
        if (type.IsEnum)
            return Make(typeof(EnumSerializer<>), [type]);
        if (type.IsArray && type.GetArrayRank() == 1)
            return Make(typeof(ArraySerializer<>), [type.GetElementType()!], Of(type.GetElementType()!));
        if (type.IsGenericList())
            return Make(typeof(ListSerializer<>), [type.Get1stGenericArgument()], Of(type.Get1stGenericArgument()));
        if (type.IsGenericDictionary())
            return Make(typeof(DictionarySerializer<,>), type.GenericTypeArguments, [.. type.GenericTypeArguments.Select(Of)]);
        return type.IsPrimitive || type.IsPointer
            ? throw new InvalidOperationException($"Unsupported type: '{type.FullName}' in {BinarySerializer.Path}")
            : Make(typeof(ObjectSerializer<>), [type], classes);
    }

    private sealed class Plain<T>(Action<BinaryWriter, T> write, Func<BinaryReader, T> read) : ValueSerializer<T>
    {
        public override void Write(T value, BinaryWriter writer) => write(writer, value);

        public override T Read(BinaryReader reader) => read(reader);
    }

    private sealed class Boxed<T>(ICustomSerializer serializer) : ValueSerializer<T>
    {
        public override void Write(T value, BinaryWriter writer) => serializer.Write(value!, writer);

        public override T Read(BinaryReader reader) => (T)serializer.Read(reader);
    }
}
