using System.Collections.Concurrent;
using System.Security.Cryptography;
using RuvAzor.Data;

namespace RuvAzor.Lobby;

/// <summary>
/// Who can be met: for each group of players about equally strong, those who were there last, in an order of chance. A group with too few borrows
/// from its neighbours, the nearest first. Pools hold until their time is over, and each lobby has its own.
/// </summary>
internal sealed class Pools(PlayerTable players, GameData data, TimeProvider time)
{
    private readonly ConcurrentDictionary<(PoolKind Kind, int Group), Pool> pools = new();

    public static int? GroupOf(PoolKind kind, ProfilePackedInfo profile, SettingsInfo settings)
    {
        var (level, bounds, steps) = kind == PoolKind.Arena
            ? (settings.ArenaBattlesMatchmakingMinPlayersLevel, settings.ArenaBattlesMatchmakingGroupsMinBattlePowerValues,
                settings.ArenaBattlesMatchmakingGroupsBattlePowerSteps)
            : (settings.DuelistsMinPlayersLevel, settings.DuelistsGroupsMinBattlePowerValues, settings.DuelistsGroupsBattlePowerSteps);
        bool belongs = kind == PoolKind.Arena || profile.DuelVictoriesCount > 0 || profile.DuelDefeatsCount > 0;
        return belongs && profile.Level >= level ? Limit(BattlePowerGroups.Find(profile.MaxBattlePower, bounds, steps), settings) : null;
    }

    /// <summary>Without their teams and without what only they themselves may see.</summary>
    public async Task<ProfilePackedInfo[]> GetAsync(PoolKind kind, int group)
    {
        var settings = data.Info.Settings;
        var key = (kind, Limit(group, settings));
        int period = kind == PoolKind.Arena ? settings.ArenaBattlesMatchmakingUpdatePeriod : settings.DuelistsUpdatePeriod;
        var now = time.GetUtcNow();
        if (!pools.TryGetValue(key, out var pool) || now >= pool.Made.AddSeconds(period))
            pools[key] = pool = new Pool(now, MakeAsync(kind, key.Item2, settings));
        try
        {
            return await pool.Players;
        }
        catch
        {
            // The next one who asks tries again.
            pools.TryRemove(new(key, pool));
            throw;
        }
    }

    private static int Limit(int group, SettingsInfo settings) => Math.Clamp(group, 0, settings.DuelistsPlayerGroupsLimit - 1);

    private async Task<ProfilePackedInfo[]> MakeAsync(PoolKind kind, int group, SettingsInfo settings)
    {
        int most = Math.Min(short.MaxValue, settings.ArenaBattlesMatchmakingArenasLimit * settings.ArenaBattlesMatchmakingArenaPlayersLimit);
        int least = kind == PoolKind.Arena ? settings.ArenaBattlesMatchmakingMinVariantsInPlayerGroup : settings.DuelistsMinVariantsInPlayerGroup;
        var found = await players.GetLatestAsync(kind, group, most);
        for (int distance = 1; distance < settings.DuelistsPlayerGroupsLimit && found.Count < least; distance++)
        {
            foreach (int neighbour in new[] { group - distance, group + distance })
                found.AddRange(await players.GetLatestAsync(kind, neighbour, Math.Max(0, least - found.Count)));
        }

        var result = found.ToArray();
        RandomNumberGenerator.Shuffle<ProfilePackedInfo>(result);
        return result;
    }

    private sealed record Pool(DateTimeOffset Made, Task<ProfilePackedInfo[]> Players);
}
