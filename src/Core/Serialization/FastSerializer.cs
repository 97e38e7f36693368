using System.Reflection;

namespace LibCore.Serialization;

/// <summary>
/// Documents of the binary record format: a version, then one root record. The registry of polymorphic classes is built once by
/// <see cref="Init"/> and only read afterwards.
/// </summary>
public static class FastSerializer
{
    public const int Version = 1;

    private const int ExpectedClasses = 512;
    private static readonly Lock InitLock = new();
    private static Registry? registry;

    /// <summary>Builds the registry from the modules that carry <see cref="OwnAssemblyAttribute"/>.</summary>
    public static void Init(bool force)
    {
        lock (InitLock)
        {
            if (registry == null || force)
                registry = Registry.Build(AssemblyUtils.GetAllTypes(assemblyFilter: AssemblyUtils.OwnAssemblies));
        }
    }

    public static byte[] SerializeStatic<T>(T? obj)
        where T : class, IFastSerializable => ToBytes(s => SerializeStatic(s, obj));

    public static void SerializeStatic<T>(Stream s, T? obj)
        where T : class, IFastSerializable => WriteDocument(s, w => w.Write(obj));

    public static T? DeserializeStatic<T>(byte[] data)
        where T : class, IFastSerializable, new() => DeserializeStatic<T>(new MemoryStream(data, writable: false));

    public static T? DeserializeStatic<T>(Stream s)
        where T : class, IFastSerializable, new() => ReadDocument(s, static r => r.Read<T>());

    public static byte[] SerializeAbstract<T>(T? obj)
        where T : class, IAbstractSerializable => ToBytes(s => SerializeAbstract(s, obj));

    public static void SerializeAbstract<T>(Stream s, T? obj)
        where T : class, IAbstractSerializable => WriteDocument(s, w => w.WriteAbstract(obj));

    public static T? DeserializeAbstract<T>(byte[] data)
        where T : class, IAbstractSerializable => DeserializeAbstract<T>(new MemoryStream(data, writable: false));

    public static T? DeserializeAbstract<T>(Stream s)
        where T : class, IAbstractSerializable => ReadDocument(s, static r => r.ReadAbstract<T>());

    public static void WriteTypeData(BinaryWriter s, Type type)
    {
        if (registry?.ByType.TryGetValue(type, out var info) != true)
            throw new InvalidOperationException($"Error writing type {type.FullName}: [BinSerializable] required on this class");
        s.Write(info!.GuidBytes);
    }

    public static Type ReadTypeData(BinaryReader s)
    {
        var guid = s.ReadGuid();
        return registry?.ByGuid.TryGetValue(guid, out var info) == true
            ? info.Type
            : throw new InvalidOperationException(
                $"Error reading type uid={guid} not found in type map (missing [BinSerializable] on class?)");
    }

    internal static IAbstractSerializable ReadNewInstance(BinaryReader s) =>
        (IAbstractSerializable)Activator.CreateInstance(ReadTypeData(s))!;

    private static byte[] ToBytes(Action<Stream> write)
    {
        var buffer = new MemoryStream(512);
        write(buffer);
        return buffer.ToArray();
    }

    private static void WriteDocument(Stream s, Action<BinaryWriter> writeRoot) => BinSerializationException.Guard(() =>
    {
        using var writer = new BinaryWriter(s);
        writer.Write((ushort)Version);
        writeRoot(writer);
        return true;
    });

    private static T ReadDocument<T>(Stream s, Func<BinaryReader, T> readRoot) => BinSerializationException.Guard(() =>
    {
        s.Position = 0;
        using var reader = new BinaryReader(s);
        short version = reader.ReadInt16();
        return version == Version
            ? readRoot(reader)
            : throw new InvalidOperationException($"Version mismatch: required {Version} but found {version}");
    });

    /// <summary>One polymorphic record class.</summary>
    public sealed record SerializationInfo(Type Type, Guid Guid, byte[] GuidBytes);

    private sealed class Registry
    {
        public Dictionary<Type, SerializationInfo> ByType { get; } = new(ExpectedClasses);

        public Dictionary<Guid, SerializationInfo> ByGuid { get; } = new(ExpectedClasses);

        public static Registry Build(IEnumerable<Type> types)
        {
            var result = new Registry();
            foreach (var type in types.Where(x => x.IsClass && typeof(IAbstractSerializable).IsAssignableFrom(x)))
            {
                try
                {
                    result.Add(type);
                }
                catch (Exception ex)
                {
                    throw new BinSerializationException($"Error processing type {type.FullName}: {ex.Message}", ex);
                }
            }

            return result;
        }

        private void Add(Type type)
        {
            var guid = type.GetCustomAttribute<BinSerializableAttribute>(inherit: false)?.Guid;
            if (guid == null)
            {
                if (!type.IsAbstract)
                    throw new InvalidOperationException("[BinSerializable] attribute expected");
                return;
            }

            if (type.IsAbstract)
                throw new InvalidOperationException("Cannot use [BinSerializable] on abstract classes");
            var info = new SerializationInfo(type, guid.Value, guid.Value.ToByteArray());
            ByType.Add(type, info);
            ByGuid.Add(guid.Value, info);
        }
    }
}
