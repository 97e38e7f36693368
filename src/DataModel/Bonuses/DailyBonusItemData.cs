/*
 * Pairs the usual reward of a day with a VIP one, either of which may be null. Fields stores both
 * after the key and the availability flag.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>One day of the daily bonus.</summary>
public class DailyBonusItemData : Record, IGameDataItem
{
    [PrimaryKey]
    public long DataId { get; set; }

    public bool AvailableToPlayer { get; set; }

    public RewardInfo? Item { get; set; }

    public RewardInfo? VIPItem { get; set; }

    /// <summary>
    /// VIPItem is left out of this text.
    /// </summary>
    public override string ToString() => $"[#{DataId} {Item}]";

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        AvailableToPlayer = f.Bool(AvailableToPlayer);
        Item = f.Record(Item);
        VIPItem = f.Record(VIPItem);
    }
}
