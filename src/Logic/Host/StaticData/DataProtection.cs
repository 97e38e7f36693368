using System.Text;

namespace RuvAzor.Host;

/// <summary>
/// What encrypts players' names wherever they travel as bytes. A build that meets a lobby brings the lobby's own pair in its configuration;
/// the pair here serves games that are played alone.
/// </summary>
public static class DataProtection
{
    public static byte[] NicknamesAESKey { get; private set; } = Encoding.ASCII.GetBytes("RuvAzor-names-of-a-game-on-its-o");

    public static byte[] NicknamesAESIV { get; private set; } = Encoding.ASCII.GetBytes("RuvAzor-names-iv");

    /// <summary>Called once by the application, before a profile is loaded.</summary>
    public static void Init(byte[] nicknamesKey, byte[] nicknamesVector)
    {
        NicknamesAESKey = nicknamesKey;
        NicknamesAESIV = nicknamesVector;
    }

    public static byte[]? Encrypt(string name) => CryptographyUtils.AESEncrypt(name, NicknamesAESKey, NicknamesAESIV);

    /// <summary>Nothing when the bytes are missing or were encrypted with another key.</summary>
    public static string? Decrypt(byte[]? name) => name == null ? null : CryptographyUtils.AESDecrypt(name, NicknamesAESKey, NicknamesAESIV);
}
