using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <summary>Who awaits the player on the map.</summary>
public sealed partial class ClientProfileController
{
    /// <summary>The player's strongest creatures, the strongest first.</summary>
    public void GetPlayerCollectionTopCreaturesData(out List<PlayerCreatureData> topCreaturesData, int limit) =>
        localConnection.GetPlayerCollectionTopCreaturesData(out topCreaturesData, limit);

    /// <summary>Trains a creature until it has about the power that is asked for.</summary>
    public GeneratedEnemyData GenerateEnemyData(
        long creatureDataRef, bool isLeader, float scale, int desiredBattlePower, bool allowStars, out int battlePower) =>
        localConnection.GenerateEnemyData(creatureDataRef, isLeader, scale, desiredBattlePower, allowStars, out battlePower);

    /// <summary>Gives a boss its team, if it has none yet.</summary>
    public void UpdateBossTeam(MapBossInfo info) => localConnection.UpdateBossTeam(info);

    /// <summary>Gives a mine shaft its defenders, if it needs some.</summary>
    public void UpdateMineShaftTeam(MapMineShaftInfo info) => localConnection.UpdateMineShaftTeam(info);

    /// <summary>Grants what a captured mine shaft has brought so far; nothing when none is due.</summary>
    public async Task<RewardList?> ClaimMineShaftRewards(string uid) => await localConnection.ClaimMineShaftRewards(uid);

    /// <inheritdoc cref="ClaimMineShaftRewards(string)"/>
    public async Task<RewardList?> ClaimMineShaftRewards(MapItemDesc mapMineShaft) =>
        await localConnection.ClaimMineShaftRewards(mapMineShaft);

    /// <summary>Takes a duelist off the map who can't be shown.</summary>
    public void RemoveInvalidDuelist(MapItemDesc mapDuelist) => localConnection.RemoveInvalidDuelist(mapDuelist);
}
