using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>Who a player is, with the nickname encrypted.</summary>
[BinSerializable("b143338e-50e9-48aa-9e48-e435808c8375")]
public class PlayerAccountInfo
{
    public long PlayerId { get; set; }

    public int Level { get; set; }

    public byte[] Nickname { get; set; } = [];
}
