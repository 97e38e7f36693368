using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>The amulet bonus as it stands.</summary>
public sealed class SAmuletBonusInfo
{
    public int ACounter { get; set; }

    public static SAmuletBonusInfo? FromClientInfo(AmuletBonusInfo? x) => x == null ? null : new()
    {
        ACounter = x.ActivityCounter,
    };

    public AmuletBonusInfo ToClientInfo() => new()
    {
        ActivityCounter = ACounter,
    };
}
