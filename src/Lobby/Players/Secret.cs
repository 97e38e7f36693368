using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

namespace RuvAzor.Lobby;

/// <summary>Ids that open doors. The lobby keeps only what can't be turned back into them.</summary>
internal static class Secret
{
    public static Guid NewSession() => new(RandomNumberGenerator.GetBytes(16));

    /// <summary>Players' ids are no secret; they are random so that many databases can share the players.</summary>
    public static long NewPlayer() => Math.Max(1, BinaryPrimitives.ReadInt64LittleEndian(RandomNumberGenerator.GetBytes(8)) & long.MaxValue);

    public static byte[] Hash(string device) => SHA256.HashData(Encoding.UTF8.GetBytes(device));

    public static byte[] Hash(Guid session) => SHA256.HashData(session.ToByteArray());
}
