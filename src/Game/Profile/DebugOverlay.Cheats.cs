using OrvikClient.Logic;
using OrvikClient.Shop;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Profile;

/// <content>Commands of the rules that change the player's profile and map.</content>
public sealed partial class DebugOverlay
{
    public void Cheat_AddCreatures() => Send("change-creatures", Read(edId), Read(edCount));

    /// <summary>Every species that players can have.</summary>
    public void Cheat_AddAllCreatures() => Send("change-creatures", 0, Read(edCount));

    public void Cheat_ClearCreatures() => Send("change-creatures");

    public void Cheat_ChangeWinsLoses() => Send("change-win-rating", Read(edWins), Read(edLoses));

    public void Cheat_ResetVideoAds() => Send("reset-video-ads");

    public void Cheat_ResetAdsGifts() => Send("reset-adsgifts");

    public void Cheat_RestartLongBonuses() => Send("restart-longbonuses");

    public void Debug_ResetCampaign() => Send("reset-campaign", Selected<CampaignTypes>(cbCampaignType));

    public void Debug_CampaignForward() => Send("campaign-forward", Selected<CampaignTypes>(cbCampaignType));

    public void Debug_CampaignBack() => Send("campaign-back", Selected<CampaignTypes>(cbCampaignType));

    public void Debug_CampaignRotation() => Send("campaign-rotation", Selected<CampaignTypes>(cbCampaignType));

    public void Debug_RefreshShop() => Send("refresh-shop");

    public void Debug_ResetShop() => Send("reset-shop");

    public void Debug_ResetTutorialHints() => Send("reset-hints");

    public void Cheat_ResetCreatureStarsRating() => Send("reset-creature-stars", Read(edId));

    public void Cheat_CompleteIncubation() => Send("complete-incubation");

    public void Cheat_ChaosDungeonModeRotationAsync() => Send("chaos-dungeon-mode-rotation");

    public void Cheat_GenerateNewAdsPrize() => Send("reset-adsprize");

    public void Cheat_ResetCreatureSearching() => Send("reset-creature-searching");

    public void Battle_Change_ConsecutiveVictoriesCount() =>
        Client.S.Profile.DebugChangeConsecutiveVictoriesCount(Selected<BattleType>(cbBattleType), Read(edBattleVictories));

    public void Cheat_IncreaseCreatureStarsRating() => Client.S.Profile.IncreaseCreatureStarRating(Read(edId)).RunInParrallel(configureAwait: true);

    public void Cheat_ExchangeCreatureForItems() => ExchangeCreatureForItems(Read(edId)).RunInParrallel(configureAwait: true);

    /// <summary>Several values are parted by commas.</summary>
    internal static void Send(string cheat, params object[] args) => SendAsync(cheat, args).RunInParrallel(configureAwait: true);

    private static Task SendAsync(string cheat, params object[] args) =>
        Client.S.SendGlobalCheatAsync(cheat, string.Join(',', args), OperationType.Background);

    private static async Task ExchangeCreatureForItems(long creatureId)
    {
        if (await Client.S.Profile.ExchangeCreatureForItems(creatureId) is not { Rewards.Count: > 0 } got)
            return;
        WindowManager.S.PushWindowOnce<ChestInfoWindow>(new ChestInfoWindow.WindowArgs
        {
            Title = "DEBUG",
            Info = Localizer.Get(LocKeys.possibleRewards),
            Rewards = [.. got.Rewards.Select(x => new RewardData { Type = x.Type, DataRef = x.DataRef, Count = new Range(x.Amount, x.Amount) })],
        });
    }
}
