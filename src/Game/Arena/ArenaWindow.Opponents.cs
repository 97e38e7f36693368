using OrvikClient.App;
using OrvikClient.Battle;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Arena;

/// <content>Looks for opponents. The lobby names them at most; their teams are always made here, after the player's own.</content>
public sealed partial class ArenaWindow
{
    private static BattleBalancer Balancer => GameManager.S.BattleBalancer;

    private static SettingsData Settings => StaticData.S.Settings;

    /// <summary>Finds an opponent.</summary>
    /// <param name="firstTime">Somebody is made up when the lobby knows nobody; among gladiators that is always so.</param>
    /// <param name="battleType">The battle.</param>
    /// <param name="bamType">Says how strong the opponent is to be.</param>
    /// <param name="blockInput">The player waits for it.</param>
    public static async Task<SearchBattleResult> SearchBattleAsync(bool firstTime, BattleType battleType, BattleArenaModeType bamType, bool blockInput)
    {
        if (blockInput)
            await NetworkOverlay.S.ShowConnectionWaitingAsync(animated: true);
        try
        {
            var remote = await Client.S.Profile.SearchRemoteArenaBattleAsync(firstTime, battleType, checkBattlesCount: false, blockInput);
            if (remote.isFatalError)
            {
                Log.LogWarning("Fatal error with server!");
                return default;
            }

            var battle = remote.battleData ?? (firstTime || bamType == BattleArenaModeType.GladiatorArena ? MakeUpOpponent(battleType) : null);
            if (battle != null)
                GenerateEnemyTeam(battle, bamType);
            return new SearchBattleResult(remote.battleData == null, battle);
        }
        finally
        {
            if (blockInput)
                await NetworkOverlay.S.HideConnectionWaitingAsync(animated: false);
        }
    }

    /// <summary>Another opponent for a price; none when everything stays as it was.</summary>
    public static async Task<BattleDesc?> ChangeBattleOpponent(BattleType battleType, BattleArenaModeType bamType, bool autoStart)
    {
        if (Settings.ArenaBattleOpponentChangeResPrice is { } price && ClientProfile.S.GetResource(price.Type) >= price.Amount)
        {
            var found = await SearchBattleAsync(firstTime: true, battleType, bamType, blockInput: !autoStart);
            if (found.battleData == null || await Client.S.Profile.ProcessArenaOpponentChange())
                return found.battleData;
        }

        await DialogOverlay.S.ShowModalDialogAsync(LocKeys.dlgBuyTitle, LocKeys.dlgBuyFailedResShort, LocKeys.ui_btClose);
        return null;
    }

    /// <summary>He fights the battle that was asked for, against the team that belongs to it.</summary>
    private static BattleDesc MakeUpOpponent(BattleType battleType)
    {
        Log.LogWarning("No remote battle found - search for local!");
        var battle = Balancer.GenerateFakeBattleDescWithoutEnemiesData();
        (battle.BattleType, battle.BattleArenaMode) = (battleType, battleType.ToBattleArenaModeType());
        battle.UpdatePlayerTeam();
        return battle;
    }

    private static void GenerateEnemyTeam(BattleDesc battle, BattleArenaModeType bamType)
    {
        var (looks, profile) = (GlobalSettings.S, Client.S.Profile);
        switch (bamType)
        {
            case BattleArenaModeType.Arena:
                Balancer.GenerateEnemyTeam(battle, looks.ArenaBattleParameters, profile.GetSequentialArenaVictories());
                break;
            case BattleArenaModeType.ChaosDungeon:
                Balancer.GenerateEnemyTeam(battle, looks.ChaosDungeonBattleParameters, profile.GetSequentialArenaVictories());
                break;
            case BattleArenaModeType.GladiatorArena:
                profile.GetPlayerCollectionTopCreaturesData(out var strongest, TeamSize);
                Balancer.GenerateEnemyTeam(battle, strongest, looks.GladiatorArenaBattleParameters, profile.GetSequentialGladiatorArenaVictories());
                break;
        }
    }

    /// <param name="isFakeData">The lobby has named nobody.</param>
    /// <param name="battleData">The battle, ready to be fought; none when there is no opponent.</param>
    public readonly struct SearchBattleResult(bool isFakeData, BattleDesc? battleData)
    {
        public bool isFakeData { get; } = isFakeData;

        public BattleDesc? battleData { get; } = battleData;
    }
}
