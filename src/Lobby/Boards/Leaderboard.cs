using RuvAzor.Data;

namespace RuvAzor.Lobby;

/// <summary>
/// One leaderboard. Whoever is the first to need it after a season has ended begins the next one, and whoever is the first to ask for a page
/// that is due makes it; others get the one before as long as that takes.
/// </summary>
internal sealed class Leaderboard(Board board, ScoreTable table, GameData data, TimeProvider time) : IDisposable
{
    private static readonly TimeSpan FirstPeriod = TimeSpan.FromMinutes(1);

    /// <summary>How far the clocks of several lobbies may lie apart. What is from later on comes from a clock that went wrong.</summary>
    private static readonly TimeSpan ClockError = TimeSpan.FromHours(1);

    private readonly SemaphoreSlim making = new(1);
    private Season? season;
    private List<Page> pages = [];

    public Board Board => board;

    private DateTime Now => time.GetUtcNow().UtcDateTime;

    private Board.Times Times => board.TimesOf(data.Info.Settings);

    public async Task<Season> GetSeasonAsync(CancellationToken cancel)
    {
        while (true)
        {
            var known = season;
            if (known != null && Now < EndOf(known) && !IsAhead(known.Began))
                return known;

            // Another lobby may have moved on already.
            known = await table.GetSeasonAsync(board);
            if (known != null && IsAhead(known.Began))
            {
                await table.RestartSeasonAsync(board, known, cancel);
                known = await table.GetSeasonAsync(board);
            }
            else if (known == null || Now >= EndOf(known))
            {
                await table.EndSeasonAsync(board, known, board.RewardsOf(data.Info), cancel);
                known = await table.GetSeasonAsync(board);
            }

            season = known;
        }
    }

    public async Task<NetOperationResult> GetPageAsync(long player, CancellationToken cancel)
    {
        var current = await GetSeasonAsync(cancel);
        var page = await FindPageAsync(player, current, cancel);
        var (info, answer) = board.NewPage(page.Rows);
        info.NextLeaderboardDataUpdateTime = DueAfter(page, current) + OffsetOf(player);
        info.LeaderboardResetTime = EndOf(current);
        info.CurrentIteration = current.Iteration;
        info.PlayersCount = page.PlayersCount;
        info.PlacesLimit = Times.Places;
        info.RewardDataUpdate = (await table.GetPrizesAsync(player)).Find(x => x.Board == board.Type && !x.IsClaimed)?.Block;
        return answer;
    }

    public async Task<NetOperationResult> GetDetailsAsync(long player, uint place, CancellationToken cancel)
    {
        var rows = (await FindPageAsync(player, await GetSeasonAsync(cancel), cancel)).Rows;
        return board.NewDetails(place >= 1 && place <= rows.Count ? rows[(int)place - 1].Details : null);
    }

    public void Dispose() => making.Dispose();

    private bool IsAhead(DateTime x) => x > Now + ClockError;

    private DateTime EndOf(Season x) => x.Began.AddSeconds(Times.Reset);

    /// <summary>When the page after this one is made.</summary>
    private DateTime DueAfter(Page page, Season current)
    {
        var (due, end) = (page.Since + PeriodAt(page.Since, current), EndOf(current));
        return due < end ? due : end;
    }

    /// <summary>How long a page holds. A new season begins with empty ones: the first don't hold for long.</summary>
    private TimeSpan PeriodAt(DateTime moment, Season current)
    {
        var usual = TimeSpan.FromSeconds(Times.Update);
        return moment < current.Began + usual && usual > FirstPeriod ? FirstPeriod : usual;
    }

    /// <summary>The games come for a new page one by one and not all at once.</summary>
    private TimeSpan OffsetOf(long player) => new(player % (Times.Delta * TimeSpan.TicksPerSecond + 1));

    private async Task<Page> FindPageAsync(long player, Season current, CancellationToken cancel)
    {
        if (!IsFresh(pages, current) && (await making.WaitAsync(0, cancel) || await WaitForFirstAsync(current, cancel)))
        {
            try
            {
                if (!IsFresh(pages, current))
                    pages = await RenewAsync(current, cancel);
            }
            finally
            {
                making.Release();
            }
        }

        // Until his own moment has come, the player is shown the page before: its places are those that he sees.
        return pages is [var newest, var before]
            && before.Iteration == newest.Iteration && DueAfter(before, current) == newest.Since && newest.Since + OffsetOf(player) > Now
                ? before
                : pages[0];
    }

    private bool IsFresh(List<Page> x, Season current) =>
        x.Count > 0 && x[0].Iteration == current.Iteration && Now < DueAfter(x[0], current) && !IsAhead(x[0].Since);

    // A page of the season before is none to go on with.
    private async Task<bool> WaitForFirstAsync(Season current, CancellationToken cancel)
    {
        if (pages.Count > 0 && pages[0].Iteration == current.Iteration)
            return false;
        await making.WaitAsync(cancel);
        return true;
    }

    private async Task<List<Page>> RenewAsync(Season current, CancellationToken cancel)
    {
        var stored = await table.GetPagesAsync(board);
        if (IsFresh(stored, current))
            return stored;

        // The rhythm counts from the season's beginning, so all lobbies make the same pages, also when nobody has asked for a while.
        long period = PeriodAt(Now, current).Ticks;
        var since = current.Began.AddTicks((Now - current.Began).Ticks / period * period);
        await table.AddPageAsync(board, await table.MakePageAsync(board, current.Iteration, Times.Places, since), cancel);
        return await table.GetPagesAsync(board);
    }
}
