/*
 * Declares the controller's entry points for battles, arena streaks and rewards, and mine shaft
 * claims, each of which throws NotImplementedException when called. None of them reads its
 * arguments or changes any state. The methods that return a Task aren't async, so the exception
 * leaves the call itself and not an awaited task.
 */
using RuvAzor.Data;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public Task<BattleBeginRes> BeginMissionBattleAsync(BeginMissionBattleReq msg) => throw new NotImplementedException();

    public Task<BattleBeginRes> BeginBossBattleAsync(BeginBossBattleReq msg) => throw new NotImplementedException();

    public Task<BattleCompletedRes> BattleCompletedAsync(BattleCompletedReq msg) => throw new NotImplementedException();

    public Task BattleSearchCancelledAsync(BattleSearchCancelledReq msg) => throw new NotImplementedException();

    public Task<bool> ProcessArenaOpponentChange() => throw new NotImplementedException();

    public int GetSequentialArenaVictories() => throw new NotImplementedException();

    public int GetSequentialDuelVictories() => throw new NotImplementedException();

    public int GetSequentialGladiatorArenaVictories() => throw new NotImplementedException();

    public GladiatorArenaVictorySettings? GetCurrentGladiatorArenaRewardData() => throw new NotImplementedException();

    public Task<bool> ProcessGladiatorArenaOpponentChange() => throw new NotImplementedException();

    public Task ForfeitGladiatorArenaReward() => throw new NotImplementedException();

    public Task<bool> ClaimGladiatorArenaReward(bool payForSavingRewards) => throw new NotImplementedException();

    /// <summary>
    /// The battle type is a plain int here, so the compiler doesn't hold callers to the values of
    /// BattleType.
    /// </summary>
    public Task DebugChangeConsecutiveVictoriesCount(int battleType, int victoriesCount) => throw new NotImplementedException();

    public Task<RewardList?> ClaimMineShaftRewards(string uid) => throw new NotImplementedException();

    public Task<RewardList?> ClaimMineShaftRewards(MapItemDesc mapMineShaft) => throw new NotImplementedException();
}
