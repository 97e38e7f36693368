using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>An item that the player has used and that still acts.</summary>
[BinSerializable("01458f98-ed30-4e09-9fb9-e5fda8a6499e")]
public class ConsumableItemInfo
{
    public ConsumableItemType Type { get; set; }

    public int ItemLevel { get; set; }

    public long StartActionTimeUTC { get; set; }

    public long EndActionTimeUTC { get; set; }

    public bool IsInfiniteDuration { get; set; }

    public CatchBaitInfo? CatchBait { get; set; }

    public GuaranteedEventResourcesDropInfo? GuaranteedEventResourcesDrop { get; set; }

    public TeleportInfo? Teleport { get; set; }

    public ActivationsBasedItemInfo? ActivationsBased { get; set; }

    /// <summary>Items that act a number of times take no notice of the clock; for the others both ends of the time belong to it.</summary>
    public bool IsActive(long nowUtc)
    {
        if (ActivationsBased != null)
            return ActivationsBased.RemainingActivationsCount > 0;
        return nowUtc >= StartActionTimeUTC && (nowUtc <= EndActionTimeUTC || IsInfiniteDuration);
    }

    public override string ToString() =>
        $"[#{Type} level=#{ItemLevel} s={new DateTime(StartActionTimeUTC, DateTimeKind.Utc):u} "
        + $"e={new DateTime(EndActionTimeUTC, DateTimeKind.Utc):u}]";
}
