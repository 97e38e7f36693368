using LibCore.Compression;
using RuvAzor.Data;

namespace OrvikClient.Logic;

public static class RemoteGameDataHelper
{
    private static readonly LZF Codec = new();

    /// <summary>What the lobby sends along with a login; none when there is nothing new, or nothing that can be read.</summary>
    public static GameDataInfo? Deserialize(byte[]? compressedData)
    {
        if (compressedData is not { Length: > 0 })
            return null;
        try
        {
            using var reader = new BinaryReader(new MemoryStream(Codec.DecompressBytes(compressedData)));
            var data = new GameDataInfo();
            data.Read(reader);
            return data;
        }
        catch (Exception ex)
        {
            DebugEx.DefaultLog.LogError(ex);
            return null;
        }
    }
}
