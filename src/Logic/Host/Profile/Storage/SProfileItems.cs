/*
 * Turns items, events, gifts and bonuses into their stored form and back. Lists and nested objects
 * go through converters of their own, whereas numbers and times are copied unchanged. Arrays
 * missing from storage come back empty, while a missing gift or bonus stays null.
 */
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>Active items, events, gifts and bonuses.</summary>
public sealed class SProfileItems
{
    public SConsumableItemInfo[]? ActiveItems { get; set; }

    public SPlayerEventInfo[]? PlayerEvents { get; set; }

    public long LastAdsGiftTimeUTC { get; set; }

    public SAdsGiftInfo? AdsGiftV2 { get; set; }

    public SLongBonusInfo? LongBonus { get; set; }

    public SAmuletBonusInfo? AmuletBonus { get; set; }

    public long AdsPrizeDataRef { get; set; }

    /// <summary>
    /// UTC ticks of something to come. When the clock was ahead by 50, TimesAhead moves the
    /// client's value back by 50, though not before now: with now at 100, 170 becomes 120 and 130
    /// becomes 100.
    /// </summary>
    public long NextAdsPrizeTimeUTC { get; set; }

    public int FreeSearchingAttempts { get; set; }

    public long NextSearchingAttemptsTimeUTC { get; set; }

    /// <summary>
    /// Stays 1 where nothing sets it, as in the new part that SProfileFullInfo puts in for a
    /// missing one.
    /// </summary>
    public int NextId { get; set; } = 1;

    public static SProfileItems? FromClientInfo(ProfileItems? x) => x == null ? null : new()
    {
        ActiveItems = [.. x.ActiveItems.Select(SConsumableItemInfo.FromClientInfo)],
        PlayerEvents = [.. x.PlayerEvents.Select(SPlayerEventInfo.FromClientInfo)],
        LastAdsGiftTimeUTC = x.LastAdsGiftTimeUTC,
        AdsGiftV2 = ToStorage(x.AdsGift),
        LongBonus = SLongBonusInfo.FromClientInfo(x.LongBonus),
        AmuletBonus = SAmuletBonusInfo.FromClientInfo(x.AmuletBonus),
        AdsPrizeDataRef = x.AdsPrizeDataRef,
        NextAdsPrizeTimeUTC = x.NextAdsPrizeTimeUTC,
        FreeSearchingAttempts = x.FreeSearchingAttempts,
        NextSearchingAttemptsTimeUTC = x.NextSearchingAttemptsTimeUTC,
        NextId = x.NextId,
    };

    public ProfileItems ToClientInfo() => new()
    {
        ActiveItems = [.. (ActiveItems ?? []).Select(x => x.ToClientInfo())],
        PlayerEvents = [.. (PlayerEvents ?? []).Select(x => x.ToClientInfo())],
        LastAdsGiftTimeUTC = LastAdsGiftTimeUTC,
        AdsGift = ToClient(AdsGiftV2),
        LongBonus = LongBonus?.ToClientInfo(),
        AmuletBonus = AmuletBonus?.ToClientInfo(),
        AdsPrizeDataRef = AdsPrizeDataRef,
        NextAdsPrizeTimeUTC = NextAdsPrizeTimeUTC,
        FreeSearchingAttempts = FreeSearchingAttempts,
        NextSearchingAttemptsTimeUTC = NextSearchingAttemptsTimeUTC,
        NextId = NextId,
    };

    public static SAdsGiftInfo? ToStorage(AdsGiftInfo? gift) => SAdsGiftInfo.FromClientInfo(gift);

    /// <summary>
    /// Without a stored gift the client gets null, not an empty gift.
    /// </summary>
    public static AdsGiftInfo? ToClient(SAdsGiftInfo? gift) => gift?.ToClientInfo();
}
