/*
 * Settles duels, boss battles and boss battles at points of interest, both in the player's
 * counters and on the map. Each Settle method counts the result first, then passes the map item,
 * if there is one, to a Complete method that finds it in its quad and updates it. A duel takes its
 * reward from the duelist's map group, so it needs the map item; the two boss settlements take
 * theirs from StaticData.S.Bosses and pay without it.
 */
using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

// Duels and bosses. Who is beaten leaves the map; who has won stays, without another entrance.
public sealed partial class ServerProfileController
{
    private async Task<(RewardDataList? Rewards, ProfileUpdateFlags Changes)> SettleDuelAsync(bool isWin, MapItemDesc? mapItem)
    {
        var progress = ServerProfile.S.Progress;
        _ = isWin ? progress.DuelWins++ : progress.DuelLosses++;
        // Three wins in a row make 3, and the next defeat sets the streak back to 0.
        progress.SequentialDuelVictories = isWin ? progress.SequentialDuelVictories + 1 : 0;
        // The flags stay default because CompleteDuelAsync saves and announces its own profile
        // changes. Without a map item the duel is counted but earns no table reward.
        return mapItem is { } duelist ? (await CompleteDuelAsync(isWin, duelist), default) : default;
    }

    private RewardDataList? SettleBossBattle(bool isWin, long bossId, MapItemDesc? mapItem)
    {
        var progress = ServerProfile.S.Progress;
        _ = isWin ? progress.BossBattleWins++ : progress.BossBattleLosses++;
        // The result isn't used: the reward follows from bossId alone, even when the boss is no
        // longer on the map.
        if (mapItem is { } boss)
            CompleteBossBattle(isWin, boss);
        if (!isWin)
            return null;
        return StaticData.S.Bosses.TryGetValue(bossId, out var data)
            ? data.Rewards
            : Refuse<RewardDataList>($"Boss data #{bossId} not found!");
    }

    private async Task<RewardDataList?> SettlePointOfInterestBossBattleAsync(bool isWin, PointOfInterestType type, MapItemDesc? mapItem)
    {
        var progress = ServerProfile.S.Progress;
        _ = isWin ? progress.POIBossBattleWins++ : progress.POIBossBattleLosses++;
        // Depends only on the type of the place, so a failed completion below doesn't take the
        // reward away.
        var rewards = isWin ? FindPointOfInterestBossRewards(type) : null;
        if (mapItem is { } place)
            await CompletePointOfInterestBossBattle(isWin, place);
        return rewards;
    }

    private static RewardDataList? FindPointOfInterestBossRewards(PointOfInterestType type)
    {
        if (StaticData.S.GetPOIData(type, allowUnusedTypeProcessing: true) is not { } data)
            return Refuse<RewardDataList>($"POI data #{type} not found!");
        // A place of another kind has no boss to pay for, which is answered with null and without
        // a refusal.
        if (data.LogicalType != PointOfInterestLogicalType.BossBattle)
            return null;
        return StaticData.S.Bosses.TryGetValue(data.EntityId, out var boss)
            ? boss.Rewards
            : Refuse<RewardDataList>($"POI {type} boss data #{data.EntityId} not found!");
    }

    /// <summary>The group that an item on the map came with, by its rule; nothing when one of them is gone.</summary>
    private static MapGroupData? FindGroup(MapQuad quad, int groupId) =>
        quad.Dynamic.Groups.Find(x => x.Id == groupId) is { } group ? StaticData.S.MapGroups.GetValueOrDefault(group.DataRef) : null;

    /// <summary>A duelist is worth what its group gives.</summary>
    private async Task<RewardDataList?> CompleteDuelAsync(bool hasCurrentPlayerWon, MapItemDesc mapDuelist)
    {
        if (ServerMap.S.GetExistingQuad(mapDuelist.quadId) is not { } quad)
            return Refuse<RewardDataList>($"Quad not found {mapDuelist}");
        if (quad.Dynamic.Duelists.Find(x => x.Id == mapDuelist.itemId) is not { } duelist)
            return Refuse<RewardDataList>($"Duelist not found {mapDuelist}");
        // Looked up before the duelist is removed, because the group holds the reward; if it is
        // missing, the duelist stays on the map unchanged.
        if (FindGroup(quad, duelist.GroupId) is not { } group)
            return Refuse<RewardDataList>($"Can't find duelist group {duelist.GroupId} data");
        duelist.PreventSpawnFX = !hasCurrentPlayerWon;
        if (!hasCurrentPlayerWon)
            return null;

        RemoveDuelists(quad, x => x.Id == mapDuelist.itemId);
        SaveAndSendMapChanges();
        // A won map duel advances the DuelVictory contract here and, once the tutorial is
        // completed, also BattleVictory in BattleCompletedAsync.
        await SaveAndSendProfileChangesAsync(Contracts_ProcessOperation(ContractTypes.DuelVictory, 1) | Quests.OnDuelVictory());
        return group.Rewards;
    }

    private static bool CompleteBossBattle(bool hasCurrentPlayerWon, MapItemDesc mapBoss)
    {
        if (ServerMap.S.GetExistingQuad(mapBoss.quadId) is not { } quad)
            return Refuse<bool>($"Quad not found {mapBoss}");
        if (quad.Dynamic.Bosses.Find(x => x.Id == mapBoss.itemId) is not { } boss)
            return false;
        // The group is only required to exist here; unlike in a duel, its rewards aren't used.
        if (FindGroup(quad, boss.GroupId) == null)
            return Refuse<bool>($"Can't find boss group {boss.GroupId} data");
        boss.PreventSpawnFX = !hasCurrentPlayerWon;
        if (hasCurrentPlayerWon)
        {
            RemoveBosses(quad, x => x.Id == mapBoss.itemId);
            SaveAndSendMapChanges();
        }

        return true;
    }

    /// <summary>The boss of a place stays; when it is beaten, it rests.</summary>
    private static async Task<bool> CompletePointOfInterestBossBattle(bool hasCurrentPlayerWon, MapItemDesc mapPOI)
    {
        // The pattern also fails on null, so place and data are set whenever the code goes on.
        if (FindReadyPointOfInterest(mapPOI, PointOfInterestLogicalType.BossBattle, "POI boss battle") is not var (place, data))
            return false;
        // Only a victory starts the cooldown, but the interaction counts for contracts and the map
        // is saved after a defeat too.
        if (hasCurrentPlayerWon)
            StartCooldown(place, data);
        SaveAndSendMapChanges();
        await SaveAndSendProfileChangesAsync(Contracts_ProcessPointOfInterestInteraction(data.DataId));
        return true;
    }
}
