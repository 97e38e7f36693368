using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace LibCore;

/// <summary>Encrypts and digests texts. Keys, vectors and salts are the caller's; none of them ever reaches a log.</summary>
public static class CryptographyUtils
{
    public static readonly Encoding DEFAULT_ENCODING = new UTF8Encoding(encoderShouldEmitUTF8Identifier: false);

    private const int KeySize = 32;
    private const int VectorSize = 16;

    public static string Base64Encode(string plainText) => Convert.ToBase64String(DEFAULT_ENCODING.GetBytes(plainText));

    public static string Base64Decode(string base64EncodedData) =>
        DEFAULT_ENCODING.GetString(Convert.FromBase64String(base64EncodedData));

    public static byte[] MD5(string plainText) =>
        System.Security.Cryptography.MD5.HashData(DEFAULT_ENCODING.GetBytes(plainText));

    public static string MD5Encode(StringBuilder sb, string plainText) =>
        sb.Clear().Append(Convert.ToHexStringLower(MD5(plainText))).ToString();

    /// <summary>The salt stands before the text.</summary>
    public static string CreateSaltedMD5Hash(string plainText, string salt) => Convert.ToHexStringLower(MD5(salt + plainText));

    /// <summary>Null when it fails, as with a key of a wrong length.</summary>
    public static byte[]? AESEncrypt(string plainText, byte[] Key, byte[] IV) => OrNull("Encryption", () =>
    {
        using var aes = Aes.Create();
        aes.Key = Key;
        return aes.EncryptCbc(DEFAULT_ENCODING.GetBytes(plainText), IV);
    });

    /// <summary>Null when it fails, as with a wrong key or a damaged text.</summary>
    public static string? AESDecrypt(byte[] cipherText, byte[] Key, byte[] IV) => OrNull("Decryption", () =>
    {
        using var aes = Aes.Create();
        aes.Key = Key;
        return DEFAULT_ENCODING.GetString(aes.DecryptCbc(cipherText, IV));
    });

    public static bool GenerateAESKeyAndIV(out byte[] key, out byte[] iv)
    {
        key = RandomNumberGenerator.GetBytes(KeySize);
        iv = RandomNumberGenerator.GetBytes(VectorSize);
        return true;
    }

    /// <summary>A line of source text that declares the bytes.</summary>
    public static string ConvertAESKeyOrIVToVariable(string variableName, byte[] data) =>
        $"public static readonly byte[] ${variableName} = new byte[] {{ "
        + data.Select(static x => x.ToString(CultureInfo.InvariantCulture)).JoinToString(", ") + " };";

    private static T? OrNull<T>(string what, Func<T> work)
        where T : class
    {
        try
        {
            return work();
        }
        catch (Exception ex) when (ex is CryptographicException or ArgumentException or NullReferenceException)
        {
            DebugEx.DefaultLog.LogWarning($"!!! {what} failure!!! Error: {ex.Message}");
            return null;
        }
    }
}
