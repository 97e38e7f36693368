using RuvAzor.Data;

namespace RuvAzor.Lobby;

/// <summary>Who stands where, the seasons, and what was won in them.</summary>
internal sealed class ScoreTable(Database database, Writer writer, CurrentSettings settings, TimeProvider time)
{
    private DateTime Now => time.GetUtcNow().UtcDateTime;

    /// <summary>A score of 0 takes the player out of the list. One that stays the same keeps its time.</summary>
    public static Task SaveAsync(Link link, long player, Score score, DateTime now) => score.Points <= 0
        ? link.RunAsync($"delete from score where player = {player} and board = {(int)score.Board}")
        : link.RunAsync($"""
            insert into score (player, board, iteration, points, win_rating, games, victories, changed)
            values ({player}, {(int)score.Board}, {score.Iteration}, {score.Points}, {score.WinRating}, {score.Games}, {score.Victories}, {now.Ticks})
            on conflict (player, board) do update
            set iteration = excluded.iteration, points = excluded.points, win_rating = excluded.win_rating, games = excluded.games,
                victories = excluded.victories, changed = excluded.changed
            where (score.iteration, score.points, score.games, score.victories) <> (excluded.iteration, excluded.points, excluded.games, excluded.victories)
            """);

    public async Task<Season?> GetSeasonAsync(Board board)
    {
        await using var link = await database.ConnectAsync();
        return await link.FirstAsync(
            $"select iteration, began from season where board = {(int)board.Type}", x => new Season(x.GetInt32(0), Time(x.GetInt64(1))));
    }

    /// <summary>Begins the next season and gives the best players of the one before their prizes, unless another lobby has done so.</summary>
    public Task<bool> EndSeasonAsync(Board board, Season? over, List<LeaderboardPlacesRangeRewardsInfo> rewards, CancellationToken cancel) =>
        writer.RunAsync(
            player: 0,
            async batch =>
            {
                if (over == null)
                {
                    return await batch.Link.RunAsync(
                        $"insert into season (board, iteration, began) values ({(int)board.Type}, 1, {Now.Ticks}) on conflict (board) do nothing") == 1;
                }

                int moved = await batch.Link.RunAsync($"""
                    update season set iteration = {over.Iteration + 1}, began = {Now.Ticks} where board = {(int)board.Type} and iteration = {over.Iteration}
                    """);
                if (moved == 1)
                    await GivePrizesAsync(batch.Link, board, over.Iteration, rewards);
                return moved == 1;
            },
            cancel);

    /// <summary>Lets a season that has not begun yet begin now. It would last until the wrong clock's time otherwise.</summary>
    public Task RestartSeasonAsync(Board board, Season ahead, CancellationToken cancel) => writer.RunAsync(
        player: 0,
        batch => batch.Link.RunAsync($"update season set began = {Now.Ticks} where board = {(int)board.Type} and began = {ahead.Began.Ticks}"),
        cancel);

    /// <summary>The last two pages, the newer one first.</summary>
    public async Task<List<Page>> GetPagesAsync(Board board)
    {
        await using var link = await database.ConnectAsync();
        var pages = await link.ListAsync(
            $"select content from page where board = {(int)board.Type} order by since desc limit 2", x => Records.TryRead<Page>(x.GetFieldValue<byte[]>(0)));
        return [.. pages.OfType<Page>()];
    }

    /// <summary>Of two lobbies that make the same page, the first one's holds. Later ones come from a clock that went wrong.</summary>
    public async Task AddPageAsync(Board board, Page page, CancellationToken cancel)
    {
        int type = (int)board.Type;
        await writer.RunAsync(
            player: 0,
            async batch =>
            {
                await batch.Link.RunAsync($"""
                    insert into page (board, since, content) values ({type}, {page.Since.Ticks}, {Records.Write(page)}) on conflict (board, since) do nothing
                    """);
                await batch.Link.RunAsync($"delete from page where board = {type} and since > {page.Since.Ticks}");
                return await batch.Link.RunAsync($"""
                    delete from page where board = {type} and since < (select min(since) from
                        (select since from page where board = {type} order by since desc limit 2) as kept)
                    """);
            },
            cancel);
    }

    public async Task<Page> MakePageAsync(Board board, int iteration, int places, DateTime since)
    {
        int type = (int)board.Type;
        await using var link = await database.ConnectAsync();
        return new Page
        {
            Since = since,
            Iteration = iteration,
            PlayersCount = (int)await link.FirstAsync($"select count(*) from score where board = {type} and iteration = {iteration}", x => x.GetInt64(0)),
            Rows = await link.ListAsync(
                $"""
                select player, points, victories, games, changed, profile from score join player on player.id = score.player
                where board = {type} and iteration = {iteration}
                order by points desc, win_rating desc, games desc, changed desc limit {places}
                """,
                x => NewRow(
                    x.GetInt64(0),
                    x.GetInt32(1),
                    x.GetInt32(2),
                    x.GetInt32(3),
                    Time(x.GetInt64(4)),
                    Records.TryRead<ProfilePackedInfo>(x.GetFieldValue<byte[]>(5)))),
        };
    }

    /// <summary>The player's prizes; those that he has claimed are marked.</summary>
    public async Task<List<Prize>> GetPrizesAsync(long player)
    {
        await using var link = await database.ConnectAsync();
        return await link.ListAsync(
            $"select board, block, claimed from prize where player = {player}",
            x => new Prize((LeaderboardTypes)x.GetInt32(0), x.GetFieldValue<byte[]>(1), x.GetInt32(2) != 0));
    }

    /// <summary>False when another one has taken its place meanwhile.</summary>
    public Task<bool> ClaimAsync(long player, Prize prize, CancellationToken cancel) => writer.RunAsync(
        player,
        async batch => await batch.Link.RunAsync(
            $"update prize set claimed = 1 where player = {player} and board = {(int)prize.Board} and block = {prize.Block}") == 1,
        cancel);

    private static DateTime Time(long ticks) => new(ticks, DateTimeKind.Utc);

    private static Page.Row NewRow(long player, int points, int victories, int games, DateTime changed, ProfilePackedInfo? profile) => new()
    {
        Player = player,
        Points = points,
        Victories = victories,
        Defeats = games - victories,
        Changed = changed,
        Nickname = profile?.Nickname,
        Details = profile == null ? null : new()
        {
            Level = profile.Level,
            Character_Data_Id = profile.CharacterDataId,
            Damage_Upgrade = profile.DamageUpgrade,
            Catching_Time_Upgrade = profile.CatchingTimeUpgrade,
            Catching_Distance_Upgrade = profile.CatchingDistanceUpgrade,
            Chest_Distance_Upgrade = profile.ChestDistanceUpgrade,
            Team_Data = profile.TeamData,
        },
    };

    private async Task GivePrizesAsync(Link link, Board board, int iteration, List<LeaderboardPlacesRangeRewardsInfo> rewards)
    {
        int type = (int)board.Type;
        int places = rewards.Select(x => x.MaxPlace).DefaultIfEmpty().Max(), least = settings.Value.LeastRanked;
        var best = await link.ListAsync(
            $"""
            select player from score where board = {type} and iteration = {iteration}
            order by points desc, win_rating desc, games desc, changed desc limit {Math.Max(places, least)}
            """,
            x => x.GetInt64(0));
        if (best.Count < least)
            return;
        foreach (var (player, place) in best.Take(places).Select((x, i) => (x, i + 1)).OrderBy(x => x.x))
        {
            var won = rewards.Where(x => x.MaxPlace >= place).MinBy(x => x.MaxPlace)!;
            byte[]? unclaimed = await link.FirstAsync(
                $"select block from prize where player = {player} and board = {type} and claimed = 0", x => x.GetFieldValue<byte[]>(0));
            await link.RunAsync($"""
                insert into prize (player, board, block, claimed) values ({player}, {type}, {Prize.NewBlock(board.Type, iteration, place, won, unclaimed)}, 0)
                on conflict (player, board) do update set block = excluded.block, claimed = 0
                """);
        }
    }
}
