using RuvAzor.Data;

namespace RuvAzor.Lobby;

/// <summary>Shows developers how opponents are chosen. That is more than players should know of each other, so the settings must allow it.</summary>
internal sealed class Reports(Pools pools, Opponents opponents, CurrentSettings settings)
{
    private bool AreAllowed => settings.Value.DeveloperReports;

    public async Task<NetOperationResult> FindAsync(long player, ArenaMatchmakingBattleDataDebugReportReq request)
    {
        if (!AreAllowed)
            return new ArenaMatchmakingBattleDataDebugReportRes();
        var pick = await opponents.PickAsync(player, request);
        return new ArenaMatchmakingBattleDataDebugReportRes
        {
            BattleData = pick.Opponent?.ToArenaData(),
            NextVariantIndex = pick.NextIndex,
            DebugReport = Describe(request.PlayersGroupIndex, pick),
            DebugData = pick.Opponent?.ToArenaDebugData(),
        };
    }

    public async Task<NetOperationResult> FindAsync(long player, DuelistBattleDataDebugReportReq request)
    {
        if (!AreAllowed)
            return new DuelistBattleDataDebugReportRes();
        var pick = await opponents.PickAsync(player, request);
        return new DuelistBattleDataDebugReportRes
        {
            BattleData = pick.ToDuelData(),
            NextVariantIndex = pick.NextIndex,
            IsUsingFallback = pick.IsFallback,
            DebugReport = Describe(pick.IsFallback ? request.FallbackPlayersGroupIndex : request.PlayersGroupIndex, pick),
            DebugData = pick.Opponent?.ToDuelDebugData(),
        };
    }

    public async Task<NetOperationResult> ListAsync(ArenaMatchmakingDebugDataReq request) => new ArenaMatchmakingDebugDataRes
    {
        DebugData = new()
        {
            DataList = await ListAsync(PoolKind.Arena, request.PlayersGroupIndex, x => new BattleArenaEntityDebugData
            {
                BattleData = x.ToArenaData(),
                BattleDebugData = x.ToArenaDebugData(),
            })
        },
    };

    public async Task<NetOperationResult> ListAsync(DuelistsDebugDataReq request) => new DuelistsDebugDataRes
    {
        DebugData = new()
        {
            DataList = await ListAsync(PoolKind.Duel, request.PlayersGroupIndex, x => new DuelistPlayerGroupsEntityDebugData
            {
                BattleData = x.ToDuelData(),
                BattleDebugData = x.ToDuelDebugData(),
            })
        },
    };

    private static string Describe(int group, Opponents.Pick pick) =>
        $"Group {group}: {pick.PoolSize} players{(pick.IsFallback ? " of the arena" : "")}, next place {pick.NextIndex}";

    private async Task<List<T>> ListAsync<T>(PoolKind kind, int group, Func<ProfilePackedInfo, T> row) =>
        AreAllowed ? [.. (await pools.GetAsync(kind, group)).Select(row)] : [];
}
