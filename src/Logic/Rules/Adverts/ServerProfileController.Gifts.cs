using RuvAzor.Data;
using RuvAzor.Host;
using RuvAzor.Utils;

namespace RuvAzor.Rules;

// A gift has three slots. The first one taken is free and starts the time after which the next gift replaces it.
public sealed partial class ServerProfileController
{
    private const int AdsGiftMinLevel = 3;

    private static long AdsGiftTimeout => StaticData.S.Settings.AdsGiftTimeoutInHours * TimeSpan.TicksPerHour;

    public async Task<TryGenerateAdsGiftsRes> TryGenerateNewAdsGiftAsync()
    {
        var items = ServerProfile.S.Items;
        bool isOver = items.LastAdsGiftTimeUTC >= 1 && GameplayTime.UtcTicks >= items.LastAdsGiftTimeUTC + AdsGiftTimeout;
        var changes = TryGenerateNewAdsGift(forceCreate: isOver);
        if (changes == ProfileUpdateFlags.None)
            return new TryGenerateAdsGiftsRes();

        await SaveAndSendProfileChangesAsync(changes);
        return new TryGenerateAdsGiftsRes { IsGenerated = true, AdsGift = items.AdsGift };
    }

    public async Task<TryGetAdsGiftSlotRewardRes> GetAdsGiftSlotRewardAsync(TryGetAdsGiftSlotRewardReq msg)
    {
        var refused = new TryGetAdsGiftSlotRewardRes();
        var items = ServerProfile.S.Items;
        if (items.AdsGift is not { Slots: { Length: > 0 } slots } gift)
            return Refuse("Trying to change empty ads gift", refused);
        int taken = slots.Count(x => x.IsRewarded);
        if (taken >= slots.Length)
            return Refuse("All rewards has been received", refused);
        int index = msg.AdsGiftSlotType.ToArrayIndex();
        if (index < 0 || index >= slots.Length)
            return Refuse($"Slot index {index} is not valid", refused);
        if (slots[index].IsRewarded)
            return Refuse($"Slot {index} has been already rewarded", refused);
        if (taken >= 1 && !msg.IsForWatchingVideo)
            return Refuse("Only one slot can be rewarded without video watching", refused);
        if (StaticData.S.AdsGifts.Find(gift.DataRef) is not { } data)
            return Refuse($"AdsGift Data not found #{gift.DataRef}", refused);

        var rewards = GenerateRewards(data.Slots[index], RewardSourceType.AdsGift);
        long now = GameplayTime.UtcTicks;
        if (taken == 0 && (items.LastAdsGiftTimeUTC <= 0 || items.LastAdsGiftTimeUTC + AdsGiftTimeout < now))
            items.LastAdsGiftTimeUTC = now;
        slots[index].IsRewarded = true;
        await GrantAsync(rewards, ProfileUpdateFlags.Items);
        return new TryGetAdsGiftSlotRewardRes
        {
            IsSlotRewarded = true,
            Rewards = rewards,
            LastAdsGiftTimeUTC = items.LastAdsGiftTimeUTC,
        };
    }

    /// <summary>A gift that is there stays, unless a new one is forced. The caller announces the part.</summary>
    private ProfileUpdateFlags TryGenerateNewAdsGift(bool forceCreate)
    {
        var items = ServerProfile.S.Items;
        int level = ServerProfile.S.Progress.Level;
        var world = ServerMap.S.CurrentLayer;
        if (level < AdsGiftMinLevel || (!forceCreate && items.AdsGift != null))
            return ProfileUpdateFlags.None;

        var data = StaticData.S.AdsGifts
            .Where(x => x.AvailableToPlayer && x.Levels.IsInRange(level) && (x.MapWorld ?? world) == world)
            .ToArray().RandomItem(rnd);
        if (data == null)
            return ProfileUpdateFlags.None;

        items.LastAdsGiftTimeUTC = 0;
        items.AdsGift = new AdsGiftInfo
        {
            DataRef = data.DataId,
            Slots = [.. Enum.GetValues<AdsGiftSlotType>().Select(x => new AdsGiftSlotInfo { AdsGiftSlotType = x })],
        };
        return ProfileUpdateFlags.Items;
    }
}
