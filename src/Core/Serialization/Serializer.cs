using System.Reflection;

namespace LibCore.Serialization;

/// <summary>
/// Writes objects member by member, as their classes declare them. It makes deep copies: missing collections and texts come back empty,
/// and members marked <see cref="BinIgnoreAttribute"/> keep what their constructor gave them.
/// </summary>
public static class Serializer
{
    private static volatile BinarySerializer? engine;

    /// <summary>What a server may answer instead of data.</summary>
    public enum ErrorCode
    {
        ProtocolHeaderError = 460,
        ServerError = 461,
        InvalidProtocolVersion = 462,
        MaintenanceMode = 463,
    }

    private static BinarySerializer Engine => engine ?? throw new InvalidOperationException("No serializer is registered");

    /// <summary>Learns the classes of these modules anew and forgets all others.</summary>
    public static void RegisterSerializer(IEnumerable<Assembly> modules, IEnumerable<ICustomSerializer> serializers)
    {
        var fresh = new BinarySerializer();
        fresh.Setup(modules);
        foreach (var serializer in serializers)
            fresh.RegisterSerializer(serializer);
        engine = fresh;
    }

    public static byte[] Serialize(IBinSerializable? obj) => Engine.Serialize(obj);

    public static T? Deserialize<T>(byte[] buffer)
        where T : class, IBinSerializable => Deserialize<T>(new MemoryStream(buffer, writable: false));

    public static T? Deserialize<T>(Stream ms)
        where T : class, IBinSerializable => (T?)Engine.Deserialize(ms);

    /// <summary>What <see cref="Deserialize{T}(byte[])"/> gives for the bytes of the object, without keeping them.</summary>
    public static T? Copy<T>(T? obj)
        where T : class, IBinSerializable => (T?)Engine.Copy(obj);
}
