using System.Globalization;
using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public Task CheatAsync(string cheat, string args)
    {
        string[] parts = args.Split(',');
        return cheat switch
        {
            "reset-local-profile" => ResetProfileAsync(),
            "reset-local-map" => ResetMapAsync(),
            "reset-hints" => ResetHintsAsync(),
            "reset-video-ads" => ResetVideosAsync(),
            "change-win-rating" => ChangeWinRatingAsync(ParseInt(parts[0]), ParseInt(parts[1])),
            "change-creatures" => ChangeCreaturesAsync(parts),
            "reset-creature-stars" => ResetCreatureStarsAsync(parts),
            "change-resources" => ChangeResourcesAsync(parts[0], ParseInt(parts[1])),
            "reset-adsgifts" => ResetAdsGiftsAsync(),
            "reset-adsprize" => ResetAdsPrizeAsync(),
            "reset-campaign" => ResetCampaignAsync(parts),
            "campaign-rotation" => RotateCampaignAsync(parts),
            "campaign-forward" => MoveCampaignAsync(parts, isForward: true),
            "campaign-back" => MoveCampaignAsync(parts, isForward: false),
            "restart-longbonuses" => RestartLongBonusesAsync(),
            "refresh-shop" => RefreshShopAsync(),
            "reset-shop" => ResetShopAsync(),
            "complete-incubation" => CompleteIncubationAsync(),
            "chaos-dungeon-mode-rotation" => RotateChaosDungeonModeAsync(),
            "reset-creature-searching" => TryRestoreSearchingAttemptsAsync(force: true),
            _ => Task.CompletedTask,
        };
    }

    private static int ParseInt(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    private static long ParseId(string text) => long.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>The client sees the new player and map at once.</summary>
    private async Task ResetProfileAsync()
    {
        ServerProfile.S.CreateProfile(this);
        await ResetMapAsync();
        TrySaveProfile(force: true, out _, out _, out _);
        await SendProfileChangesAsync(ProfileUpdateFlags.All);
    }

    private static Task ResetMapAsync()
    {
        ServerMap.S.LoadOrCreateLocal(forceClear: true);
        Server.S.ProcessGameEvent(new MapQuadsUpdatedEvent());
        return Task.CompletedTask;
    }

    private static Task ResetHintsAsync()
    {
        var tutorial = ServerProfile.S.Tutorial;
        tutorial.CompletedHints = default;
        tutorial.CompletedHints2 = default;
        tutorial.DuskMovementHintShown = 0;
        return SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Tutorial);
    }

    private static Task ResetVideosAsync()
    {
        var progress = ServerProfile.S.Progress;
        progress.RewardedVideoCount = 0;
        progress.RewardedVideoTimeUTC = 0;
        progress.EnergyRestoreVideoCount = 0;
        progress.EnergyRestoreVideoTimeUTC = 0;
        return SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Progress);
    }

    private static Task ChangeWinRatingAsync(int wins, int losses)
    {
        ServerProfile.S.Progress.ArenaWins = Math.Max(0, wins);
        ServerProfile.S.Progress.ArenaLoses = Math.Max(0, losses);
        return SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Progress);
    }

    /// <summary>An amount of 0 takes everything away.</summary>
    private Task ChangeResourcesAsync(string name, int amount)
    {
        var types = name == "all"
            ? StaticData.S.Resources.Keys.Where(x => x != ResourceType.Exp)
            : [StaticData.S.Resources[new ResourceType(name)].Type];
        var rewards = types.Select(
            x => new RewardInfo { Type = x.ToRewardType(), Amount = amount == 0 ? -ServerProfile.S.GetResource(x) : amount });
        return ApplyBonusRewardsAsync(new RewardList(RewardSourceType.Cheat, rewards), useVideo: false);
    }

    private Task ResetAdsGiftsAsync()
    {
        ServerProfile.S.Items.LastAdsGiftTimeUTC = 0;
        ServerProfile.S.Items.AdsGift = null;
        return SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Items | TryGenerateNewAdsGift(forceCreate: true));
    }

    private Task ResetAdsPrizeAsync()
    {
        ServerProfile.S.Items.NextAdsPrizeTimeUTC = 0;
        ServerProfile.S.Items.AdsPrizeDataRef = 0;
        return SaveAndSendProfileChangesAsync(TryGenerateNewAdsPrize(forceGenerate: true));
    }

    private async Task RestartLongBonusesAsync()
    {
        ServerProfile.S.Items.LongBonus = null;
        await SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Items);
        await UpdateLongBonusAsync();
    }

    private Task RefreshShopAsync()
    {
        ServerProfile.S.Shop.LastUpdateTimeUTC = 0;
        return CheckAndUpdateShopItemsAsync();
    }

    private Task ResetShopAsync()
    {
        ServerProfile.S.Shop = new ProfileShop();
        return CheckAndUpdateShopItemsAsync();
    }

    private static Task CompleteIncubationAsync()
    {
        var player = ServerProfile.S.Base;
        if (player.LastIncubationEggTypeId is not { } eggId || StaticData.S.GetPetEggItemData(eggId) is not { } egg)
            return Task.CompletedTask;
        player.LastIncubationTimeUTCTicks = 0;
        player.IncubationTimeSpendSeconds = egg.IncubationTotalTimeHours * 3600;
        return SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Base);
    }

    private Task RotateChaosDungeonModeAsync()
    {
        if (ServerProfile.S.Progress.Level >= StaticData.S.Settings.MinLevelForChaosDungeonArenaMode)
            ServerProfile.S.Arena.NextChaosDungeonModeTimeUtc = 1;
        return TryUpdateChaosDungeonArenaMode();
    }
}
