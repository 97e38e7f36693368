using System.Data.Common;
using System.Runtime.CompilerServices;

namespace RuvAzor.Lobby;

/// <summary>
/// The tables. Whoever changes them adds a step and leaves those before as they are: a lobby takes every step that its database has not seen yet.
/// </summary>
internal static class Schema
{
    /// <summary>Lobbies that start together on an empty database get into each other's way.</summary>
    private const int MostTries = 5;

    private static readonly string[] Steps =
    [
        // The first lobbies have left databases with these tables and without a version.
        """
        create table if not exists player (
            id bigint primary key, device bytea not null unique, session bytea, session_before bytea, seen bigint not null,
            arena_group int, duel_group int, event_iteration int not null, event_count int not null, profile bytea not null);
        create index if not exists player_arena on player (arena_group, seen);
        create index if not exists player_duel on player (duel_group, seen);
        create table if not exists score (
            player bigint not null, board int not null, iteration int not null, points int not null, win_rating real not null, games int not null,
            victories int not null, changed bigint not null, primary key (player, board));
        create index if not exists score_order on score (board, iteration, points, win_rating, games, changed);
        create table if not exists season (board int primary key, iteration int not null, began bigint not null);
        create table if not exists page (board int not null, since bigint not null, content bytea not null, primary key (board, since));
        create table if not exists prize (player bigint not null, board int not null, block bytea not null, claimed int not null, primary key (player, board));
        create table if not exists common_event (iteration int primary key, players int not null, progress bigint not null);
        """,

        // Duelists are ranked without their share of victories. The common event lies in several rows, and its players have a pace.
        """
        update score set win_rating = 0 where board = 1;
        alter table player add column event_time bigint not null default 0;
        create table event_part (iteration int not null, part int not null, players int not null, progress bigint not null, primary key (iteration, part));
        insert into event_part (iteration, part, players, progress) select iteration, 0, players, progress from common_event;
        drop table common_event;
        """,
    ];

    /// <exception cref="InvalidDataException">A newer lobby has changed the tables.</exception>
    public static async Task UpdateAsync(Link link)
    {
        for (int tries = 1; ; tries++)
        {
            try
            {
                await TakeStepsAsync(link);
                return;
            }
            catch (DbException) when (tries < MostTries)
            {
                // The other one has done it.
            }
        }
    }

    private static async Task TakeStepsAsync(Link link)
    {
        await link.RunAsync($"create table if not exists version (id int primary key, number int not null)");
        await link.RunAsync($"insert into version (id, number) values (1, 0) on conflict (id) do nothing");
        while (true)
        {
            int version = await link.FirstAsync($"select number from version", x => x.GetInt32(0));
            if (version == Steps.Length)
                return;
            if (version > Steps.Length)
                throw new InvalidDataException($"A newer lobby has changed the database (version {version}); this one knows it up to version {Steps.Length}");
            await link.TransactAsync(async () =>
            {
                // Whoever comes second waits here and finds nothing left to do.
                if (await link.RunAsync($"update version set number = {version + 1} where number = {version}") == 0)
                    return;
                foreach (string statement in Steps[version].Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
                    await link.RunAsync(FormattableStringFactory.Create(statement));
            });
        }
    }
}
