using System.Reflection;
using LibCore.Serialization.Members;

namespace LibCore.Serialization;

/// <summary>
/// The engine behind <see cref="Serializer"/>. How a type is written is worked out at its first use and kept; afterwards nothing is
/// looked up by reflection any more.
/// </summary>
public sealed class BinarySerializer
{
    public const uint MESSAGE_BEGIN = 0xBEBEBEBE;
    public const uint MESSAGE_END = 0xE0F00E0F;

    private const int FirstCapacity = 512;

    [ThreadStatic] private static MemoryStream? copyBuffer;

    [ThreadStatic] private static DebugStack? path;

    private readonly ClassSerializers classes = new();
    private readonly ValueSerializers values;
    private readonly ValueSerializer<IBinSerializable?> root;

    public BinarySerializer()
    {
        values = new ValueSerializers(classes);
        root = values.Of<IBinSerializable?>();
    }

    /// <summary>Where a failure is; there only while what has failed is done again.</summary>
    internal static DebugStack? Path => path;

    public void Setup(IEnumerable<Assembly> modules)
    {
        foreach (var module in modules)
            GatherTypes(module);
    }

    /// <summary>Learns every class of the module that declares a type GUID.</summary>
    public void GatherTypes(Assembly module)
    {
        foreach (var type in module.GetTypes())
        {
            if (type.GetCustomAttribute<BinSerializableAttribute>(inherit: false) is { } mark)
                classes.Add(type, mark.Guid, values);
        }
    }

    public void RegisterSerializer(ICustomSerializer s)
    {
        var type = s.SerializableType;
        if (classes.TryReplace(s))
            return;
        if (!type.IsValueType)
            throw new InvalidOperationException(
                $"{type.FullName}: You must use [BinSerializable] attribute for serializable classes!");
        values.Add(s);
    }

    public byte[] Serialize(IBinSerializable? obj)
    {
        var buffer = new MemoryStream(FirstCapacity);
        Write(buffer, obj);
        return buffer.ToArray();
    }

    public IBinSerializable? Deserialize(Stream stream) => Explain(() =>
    {
        stream.Position = 0;
        var reader = new BinaryReader(stream);
        ushort version = reader.ReadUInt16();
        if (version != Versions.ProtocolVersion)
            throw new InvalidOperationException($"Version mismatch: required {Versions.ProtocolVersion} but found {version}");
        Expect(reader, MESSAGE_BEGIN, nameof(MESSAGE_BEGIN));
        var obj = root.Read(reader);
        Expect(reader, MESSAGE_END, nameof(MESSAGE_END));
        return obj;
    });

    /// <summary>Writes and reads through a buffer that each thread keeps, so that only the copy itself takes memory.</summary>
    public IBinSerializable? Copy(IBinSerializable? obj)
    {
        var buffer = copyBuffer ??= new MemoryStream(FirstCapacity);
        Write(buffer, obj);
        return Deserialize(buffer);
    }

    private static void Expect(BinaryReader reader, uint mark, string name)
    {
        uint found = reader.ReadUInt32();
        if (found != mark)
            throw new InvalidOperationException($"{name}({mark:X8}) signature expected, but found {found:X8}");
    }

    /// <summary>What fails is done once more with a path of names, so that the message tells where.</summary>
    private static T Explain<T>(Func<T> work)
    {
        try
        {
            return work();
        }
        catch (Exception)
        {
            path = new DebugStack();
            try
            {
                return BinSerializationException.Guard(work);
            }
            finally
            {
                path = null;
            }
        }
    }

    private void Write(Stream stream, IBinSerializable? obj) => Explain(() =>
    {
        stream.SetLength(0);
        var writer = new BinaryWriter(stream);
        writer.Write((ushort)Versions.ProtocolVersion);
        writer.Write(MESSAGE_BEGIN);
        root.Write(obj, writer);
        writer.Write(MESSAGE_END);
        return true;
    });
}
