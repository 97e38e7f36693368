using RuvAzor.Data;

namespace RuvAzor.Rules;

public partial interface ILocalServerConnection
{
    /// <summary>Admits a battle for a campaign mission and takes its price.</summary>
    Task<BattleBeginRes> BeginMissionBattleAsync(BeginMissionBattleReq msg);

    /// <summary>Admits a battle with a boss called by an amulet.</summary>
    Task<BattleBeginRes> BeginBossBattleAsync(BeginBossBattleReq msg);

    /// <summary>Settles a battle of any kind: rating, counters and rewards.</summary>
    Task<BattleCompletedRes> BattleCompletedAsync(BattleCompletedReq msg);

    /// <summary>Takes over the change of rating for a search that the player gave up.</summary>
    Task BattleSearchCancelledAsync(BattleSearchCancelledReq msg);

    /// <summary>Pays for another arena opponent; false when the player can't.</summary>
    Task<bool> ProcessArenaOpponentChange();

    int GetSequentialArenaVictories();

    int GetSequentialDuelVictories();

    int GetSequentialGladiatorArenaVictories();

    /// <summary>What the present row of gladiator victories is worth; nothing without a victory.</summary>
    GladiatorArenaVictorySettings? GetCurrentGladiatorArenaRewardData();

    /// <summary>Pays for another gladiator; false when the player can't.</summary>
    Task<bool> ProcessGladiatorArenaOpponentChange();

    Task ForfeitGladiatorArenaReward();

    /// <summary>Grants what the row of gladiator victories is worth; after a defeat it has to be paid for.</summary>
    Task<bool> ClaimGladiatorArenaReward(bool payForSavingRewards);

    Task DebugChangeConsecutiveVictoriesCount(int battleType, int victoriesCount);

    /// <summary>Grants what a captured mine shaft has brought so far; nothing when none is due.</summary>
    Task<RewardList?> ClaimMineShaftRewards(string uid);

    Task<RewardList?> ClaimMineShaftRewards(MapItemDesc mapMineShaft);
}
