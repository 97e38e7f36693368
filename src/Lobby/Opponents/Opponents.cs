using RuvAzor.Data;

namespace RuvAzor.Lobby;

/// <summary>Finds the next opponent of a pool. Nobody meets himself; whoever is alone meets nobody.</summary>
internal sealed class Opponents(Pools pools)
{
    public async Task<ArenaMatchmakingDataRes> FindAsync(long player, ArenaMatchmakingDataReq request)
    {
        var pick = await PickAsync(player, request);
        return new() { BattleData = pick.Opponent?.ToArenaData(), NextVariantIndex = pick.NextIndex };
    }

    public async Task<DuelistDataRes> FindAsync(long player, DuelistDataReq request)
    {
        var pick = await PickAsync(player, request);
        return new() { BattleData = pick.ToDuelData(), NextVariantIndex = pick.NextIndex, IsUsingFallback = pick.IsFallback };
    }

    public async Task<Pick> PickAsync(long player, ArenaMatchmakingDataReq request) =>
        Next(player, await pools.GetAsync(PoolKind.Arena, request.PlayersGroupIndex), request.VariantIndex);

    /// <summary>As long as there are no duelists, players from the arena fill in.</summary>
    public async Task<Pick> PickAsync(long player, DuelistDataReq request)
    {
        var duelist = Next(player, await pools.GetAsync(PoolKind.Duel, request.PlayersGroupIndex), request.VariantIndex);
        return duelist.Opponent != null
            ? duelist
            : Next(player, await pools.GetAsync(PoolKind.Arena, request.FallbackPlayersGroupIndex), request.FallbackVariantIndex) with { IsFallback = true };
    }

    private static Pick Next(long player, ProfilePackedInfo[] pool, int index)
    {
        for (int i = 0; i < pool.Length; i++)
        {
            int place = (Math.Max(0, index) + i) % pool.Length;
            if (pool[place].Id != player)
                return new Pick(pool[place], (short)((place + 1) % pool.Length), pool.Length);
        }

        return new Pick(null, 0, pool.Length);
    }

    /// <summary>An opponent, if there is one, and where to go on in the pool.</summary>
    internal sealed record Pick(ProfilePackedInfo? Opponent, short NextIndex, int PoolSize, bool IsFallback = false)
    {
        public DuelistBattleData? ToDuelData() => Opponent == null ? null : IsFallback ? new(Opponent.ToArenaData()) : Opponent.ToDuelData();
    }
}
