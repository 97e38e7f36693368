using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <summary>Opponents, and the row of victories in the gladiator arena.</summary>
public sealed partial class ClientProfileController
{
    public int GetSequentialArenaVictories() => localConnection.GetSequentialArenaVictories();

    public int GetSequentialDuelVictories() => localConnection.GetSequentialDuelVictories();

    public int GetSequentialGladiatorArenaVictories() => localConnection.GetSequentialGladiatorArenaVictories();

    /// <summary>What the present row of victories is worth; nothing without a victory.</summary>
    public GladiatorArenaVictorySettings? GetCurrentGladiatorArenaRewardData() => localConnection.GetCurrentGladiatorArenaRewardData();

    public bool ShouldContinueGladiatorArenaSequence() =>
        GetSequentialGladiatorArenaVictories() >= 1 && !IsGladiatorArenaSequenceCompleted();

    public bool IsGladiatorArenaSequenceCompleted() => GetSequentialGladiatorArenaVictories() >= StaticData.S.GladiatorArenaSettings.Length;

    /// <summary>Pays for another opponent; false when the player can't.</summary>
    public async Task<bool> ProcessArenaOpponentChange() => await localConnection.ProcessArenaOpponentChange();

    /// <inheritdoc cref="ProcessArenaOpponentChange"/>
    public async Task<bool> ProcessGladiatorArenaOpponentChange() => await localConnection.ProcessGladiatorArenaOpponentChange();

    public async Task ForfeitGladiatorArenaReward() => await localConnection.ForfeitGladiatorArenaReward();

    /// <summary>Ends the row and grants what it is worth; after a defeat it has to be paid for.</summary>
    public async Task<bool> ClaimGladiatorArenaReward(bool payForSavingRewards) =>
        await localConnection.ClaimGladiatorArenaReward(payForSavingRewards);

    public void DebugChangeConsecutiveVictoriesCount(BattleType battleType, int victoriesCount) =>
        localConnection.DebugChangeConsecutiveVictoriesCount((int)battleType, victoriesCount).RunInParrallel(configureAwait: true);
}
