using System.Globalization;
using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    /// <summary>What developers can have done to a player, by its name.</summary>
    private static readonly Dictionary<string, Func<ServerProfileController, string[], Task>> Cheats = new()
    {
        ["reset-local-profile"] = (x, _) => x.ResetProfileAsync(),
        ["reset-local-map"] = (_, _) => ResetMapAsync(),
        ["reset-hints"] = (_, _) => ResetHintsAsync(),
        ["reset-video-ads"] = (_, _) => ResetVideosAsync(),
        ["change-win-rating"] = (_, parts) => ChangeWinRatingAsync(ParseInt(parts[0]), ParseInt(parts[1])),
        ["change-creatures"] = (x, parts) => x.ChangeCreaturesAsync(parts),
        ["reset-creature-stars"] = (_, parts) => ResetCreatureStarsAsync(parts),
        ["change-resources"] = (x, parts) => x.ChangeResourcesAsync(parts[0], ParseInt(parts[1])),
        ["reset-adsgifts"] = (x, _) => x.ResetAdsGiftsAsync(),
        ["reset-adsprize"] = (x, _) => x.ResetAdsPrizeAsync(),
        ["reset-campaign"] = (x, parts) => x.ResetCampaignAsync(parts),
        ["campaign-rotation"] = (x, parts) => x.RotateCampaignAsync(parts),
        ["campaign-forward"] = (_, parts) => MoveCampaignAsync(parts, isForward: true),
        ["campaign-back"] = (_, parts) => MoveCampaignAsync(parts, isForward: false),
        ["restart-longbonuses"] = (x, _) => x.RestartLongBonusesAsync(),
        ["refresh-shop"] = (x, _) => x.RefreshShopAsync(),
        ["reset-shop"] = (x, _) => x.ResetShopAsync(),
        ["complete-incubation"] = (_, _) => CompleteIncubationAsync(),
        ["chaos-dungeon-mode-rotation"] = (x, _) => x.RotateChaosDungeonModeAsync(),
        ["reset-creature-searching"] = (x, _) => x.TryRestoreSearchingAttemptsAsync(force: true),
    };

    public static IReadOnlyCollection<string> CheatNames => Cheats.Keys;

    public Task CheatAsync(string cheat, string args) =>
        Cheats.TryGetValue(cheat, out var run) ? run(this, args.Split(',')) : Task.CompletedTask;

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
