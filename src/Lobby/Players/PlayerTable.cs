using RuvAzor.Data;

namespace RuvAzor.Lobby;

/// <summary>The players, their sessions and profiles.</summary>
internal sealed class PlayerTable(Database database, Writer writer, CurrentSettings settings, TimeProvider time)
{
    private long Now => time.GetUtcNow().UtcTicks;

    /// <summary>The player who plays on a device, if there is one.</summary>
    public async Task<long?> FindAsync(byte[] device)
    {
        await using var link = await database.ConnectAsync();
        return await link.FirstAsync<long?>($"select id from player where device = {device}", x => x.GetInt64(0));
    }

    public async Task<KnownSession?> GetSessionAsync(long player)
    {
        await using var link = await database.ConnectAsync();
        return await link.FirstAsync(
            $"select session, session_before, seen from player where id = {player}",
            x => new KnownSession(x.GetValue(0) as byte[], x.GetValue(1) as byte[], x.GetInt64(2)));
    }

    public Task RenewAsync(Caller caller, CancellationToken cancel) => writer.RunAsync(
        caller.Player,
        batch => batch.Link.RunAsync($"update player set seen = {Now} where id = {caller.Player} and session = {caller.Session}"),
        cancel);

    /// <summary>False when the device has a player already.</summary>
    public Task<bool> CreateAsync(long player, byte[] device, ProfilePackedInfo profile, CancellationToken cancel) => writer.RunAsync(
        player,
        async batch => await batch.Link.RunAsync($"""
            insert into player (id, device, seen, event_iteration, event_count, profile) values ({player}, {device}, {Now}, 0, 0, {Records.Write(profile)})
            on conflict (device) do nothing
            """) == 1,
        cancel);

    /// <summary>
    /// Puts the caller's session in the place of the one before, and his upload in that of an older profile. Returns what is kept then; none when
    /// that can't be read any more.
    /// </summary>
    public Task<ProfilePackedInfo?> LogInAsync(Caller caller, Upload? upload, CancellationToken cancel) => writer.RunAsync(
        caller.Player,
        async batch =>
        {
            byte[] bytes = await batch.Link.FirstAsync(
                $"update player set session_before = session, session = {caller.Session}, seen = {Now} where id = {caller.Player} returning profile",
                x => x.GetFieldValue<byte[]>(0)) ?? throw new InvalidOperationException($"There is no player {caller.Player} any more");
            var kept = Records.TryRead<ProfilePackedInfo>(bytes);
            if (upload == null || upload.Profile.UpdateTimeUTC < kept?.UpdateTimeUTC)
                return kept;
            await SaveAsync(batch, caller, upload);
            return upload.Profile;
        },
        cancel);

    /// <summary>False when the caller's session has ended meanwhile.</summary>
    public Task<bool> SaveAsync(Caller caller, Upload upload, CancellationToken cancel) =>
        writer.RunAsync(caller.Player, batch => SaveAsync(batch, caller, upload), cancel);

    /// <summary>Those of a group who were there last, without their teams and without what only they themselves may see.</summary>
    public async Task<List<ProfilePackedInfo>> GetLatestAsync(PoolKind kind, int group, int most)
    {
        FormattableString sql = kind == PoolKind.Arena
            ? (FormattableString)$"select id, profile from player where arena_group = {group} order by seen desc limit {most}"
            : $"select id, profile from player where duel_group = {group} order by seen desc limit {most}";
        await using var link = await database.ConnectAsync();
        var profiles = await link.ListAsync(sql, row =>
        {
            var profile = Records.TryRead<ProfilePackedInfo>(row.GetFieldValue<byte[]>(1));
            if (profile != null)
                (profile.Id, profile.ClientData, profile.TeamData) = (row.GetInt64(0), null, null);
            return profile;
        });
        return [.. profiles.OfType<ProfilePackedInfo>()];
    }

    private async Task<bool> SaveAsync(Batch batch, Caller caller, Upload upload)
    {
        var counted = await batch.Link.FirstAsync<(int Iteration, int Count, long Time)?>(
            $"""
            update player set profile = {Records.Write(upload.Profile)}, seen = {Now}, arena_group = {upload.ArenaGroup}, duel_group = {upload.DuelGroup}
            where id = {caller.Player} and session = {caller.Session} returning event_iteration, event_count, event_time
            """,
            x => (x.GetInt32(0), x.GetInt32(1), x.GetInt64(2)));
        if (counted == null)
            return false;
        foreach (var score in upload.Scores)
            await ScoreTable.SaveAsync(batch.Link, caller.Player, score, time.GetUtcNow().UtcDateTime);
        if (upload.CountsForEvent)
            await ContributeAsync(batch, caller.Player, upload.Profile, counted.Value);
        return true;
    }

    /// <summary>
    /// A profile brings the player's whole contribution to the common event: only what is new in it counts, and no more than he can have done
    /// since it last did. The rest counts when its time has come.
    /// </summary>
    private async Task ContributeAsync(Batch batch, long player, ProfilePackedInfo profile, (int Iteration, int Count, long Time) counted)
    {
        var (iteration, total) = (profile.ExorcismGlobalEventIteration, profile.ExorcismGlobalEventCounter);
        bool isFirst = counted.Iteration != iteration;
        int before = isFirst ? 0 : counted.Count;
        long pace = TimeSpan.TicksPerHour / settings.Value.EventPointsPerHour;
        long hour = TimeSpan.TicksPerHour;

        // What lies far ahead comes from a clock that went wrong.
        long since = counted.Time > Now + hour ? Now - hour : Math.Max(counted.Time, Now - hour);
        int added = (int)Math.Min((long)total - before, (Now - since) / pace);
        if (added <= 0)
            return;
        await batch.Link.RunAsync($"""
            update player set event_iteration = {iteration}, event_count = {before + added}, event_time = {since + added * pace} where id = {player}
            """);
        batch.Contribute(iteration, isFirst ? 1 : 0, added);
    }
}
