using RuvAzor.Data;

namespace RuvAzor.Lobby;

/// <summary>Tells how far all players together have come.</summary>
internal sealed class CommonEvent(Database database, GameData data)
{
    public async Task<ExorcsimGlobalEventInfoRes> GetAsync()
    {
        var settings = data.Info.Settings;
        int iteration = settings.ExorcismGlobalEventIteration;
        await using var link = await database.ConnectAsync();
        var (players, progress) = await link.FirstAsync(
            $"""
            select cast(coalesce(sum(players), 0) as int), cast(coalesce(sum(progress), 0) as bigint) from event_part where iteration = {iteration}
            """,
            x => (x.GetInt32(0), x.GetInt64(1)));
        return new()
        {
            Data = new()
            {
                Iteration = iteration,
                Goal = settings.ExorcismGlobalEventGoal,
                PlayersCount = players,
                Progress = (int)Math.Min(int.MaxValue, progress),
            },
        };
    }
}
