using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("ebeeff38-8174-4713-b0e5-d5bb560f4eef")]
public class ProfileResourceInfo
{
    public int Amount { get; set; }

    /// <summary>When the resource last grew by itself.</summary>
    public long? LastRestoreTimeUTC { get; set; }
}
