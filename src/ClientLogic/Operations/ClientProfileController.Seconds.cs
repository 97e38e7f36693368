using LibCore.Serialization;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <summary>What time alone changes. The rules do it when asked; here is decided when to ask. Nothing waits for the answers.</summary>
public sealed partial class ClientProfileController
{
    private readonly Action<long>[] secondsChecks;

    private long prevPlayerLevel;
    private long prevEventsCheck;
    private bool isFirstTimeEventGetted;

    /// <summary>An offered long bonus does not go while the player watches the film for it.</summary>
    public bool HoldsLongBonus { get; set; }

    /// <summary>Renews the offers that are due; true when something changed.</summary>
    public async Task<bool> CheckAndUpdateShopItemsAsync() => await localConnection.CheckAndUpdateShopItemsAsync();

    public async Task CheckAndUpdateLongBonusAsync()
    {
        if (await localConnection.UpdateLongBonusAsync() is { } reply)
            Player.Items.LongBonus = Serializer.Copy(reply.LongBonus);
    }

    public async Task TryGenerateNewAdsGiftAsync()
    {
        var reply = await localConnection.TryGenerateNewAdsGiftAsync();
        if (reply.IsGenerated)
            Player.Items.AdsGift = Serializer.Copy(reply.AdsGift);
    }

    /// <summary>Asks for the next mode of the chaos dungeon when the last one is over, and dismisses the team for it.</summary>
    public async Task CheckAndUpdateChaosDungeonArenaModeAsync(long utcTicks)
    {
        var arena = Player.Arena;
        if (arena.ChaosDungeonModeId != 0 && (arena.NextChaosDungeonModeTimeUtc == 0 || utcTicks < arena.NextChaosDungeonModeTimeUtc))
            return;
        if (await localConnection.TryUpdateChaosDungeonArenaMode())
            SetTeamByType(BattleTeamType.ChaosDungeon, null);
    }

    internal void DoSecondsTimerTick()
    {
        long now = GameplayTime.UtcTicks;
        foreach (var check in secondsChecks)
        {
            try
            {
                check(now);
            }
            catch (Exception ex)
            {
                Log.LogError(ex);
            }
        }
    }

    private void CheckEventChanges(long now)
    {
        int level = Player.Progress.Level;
        bool isNewLevel = level != prevPlayerLevel;
        if (!isNewLevel && Math.Abs(now - prevEventsCheck) < StaticData.S.Settings.EventCheckingIntervalSec * TimeSpan.TicksPerSecond)
            return;
        prevEventsCheck = now;
        if (isFirstTimeEventGetted && !isNewLevel && !Server.S.Logic.IsEventChanged())
            return;
        isFirstTimeEventGetted = true;
        prevPlayerLevel = level;
        localConnection.CheckEventsAsync().RunInParrallel(configureAwait: true);
    }

    private void CheckAndUpdateLongBonus(long utcTicks)
    {
        var settings = StaticData.S.Settings.LongBonusesSettings;
        if (!HoldsLongBonus && settings.AvailableToPlayer && Player.Base.SessionsCount >= settings.MinSessionsCount
            && utcTicks >= Player.Base.GameStartTicks + settings.MinDaysFromStart * TimeSpan.TicksPerDay)
            CheckAndUpdateLongBonusAsync().RunInParrallel(configureAwait: true);
    }

    private void CheckAndUpdateShop(long utcTicks) => CheckAndUpdateShopItemsAsync().RunInParrallel(configureAwait: true);

    private void CheckAndUpdateIncubation(long utcTicks)
    {
        if (Player.Base.LastIncubationEggTypeId is { } egg && StaticData.S.GetPetEggItemData(egg) != null)
            localConnection.UpdateIncubationAsync().RunInParrallel(configureAwait: true);
    }

    private void CheckAndUpdateChaosDungeonArenaMode(long utcTicks)
    {
        if (Player.Progress.Level >= StaticData.S.Settings.MinLevelForChaosDungeonArenaMode)
            CheckAndUpdateChaosDungeonArenaModeAsync(utcTicks).RunInParrallel(configureAwait: true);
    }

    private void CheckAndUpdateFreeSearchingAttempts(long utcTicks)
    {
        if (utcTicks >= Player.Items.NextSearchingAttemptsTimeUTC)
            localConnection.TryRestoreSearchingAttemptsAsync(force: false).RunInParrallel(configureAwait: true);
    }

    private void CheckAndUpdateAdsGift(long utcTicks)
    {
        if (Player.Items.AdsGift == null || GetAdsGiftTimeLeft() < TimeSpan.Zero)
            TryGenerateNewAdsGiftAsync().RunInParrallel(configureAwait: true);
    }
}
