using RuvAzor.Data;

namespace RuvAzor.Lobby;

/// <summary>All three leaderboards.</summary>
internal sealed class Leaderboards(ScoreTable table, GameData data, TimeProvider time) : IDisposable
{
    private readonly Leaderboard[] all =
        [.. new Board[] { new GlobalBoard(), new DuelistsBoard(), new GladiatorArenaBoard() }.Select(x => new Leaderboard(x, table, data, time))];

    public Leaderboard this[LeaderboardTypes type] =>
        Array.Find(all, x => x.Board.Type == type) ?? throw new InvalidDataException($"There is no leaderboard {type}");

    /// <summary>
    /// The scores that count. One of a season that is over doesn't; whoever has never been in a season keeps what he has.
    /// </summary>
    public async Task<Score[]> ScoresAsync(ProfilePackedInfo profile, Dictionary<string, int> iterations, CancellationToken cancel)
    {
        var scores = new List<Score>();
        foreach (var leaderboard in all)
        {
            int current = (await leaderboard.GetSeasonAsync(cancel)).Iteration;
            int own = iterations.GetValueOrDefault(leaderboard.Board.IterationMember);
            if (profile.WasTutorialCompleted && (own == 0 || own == current))
                scores.Add(leaderboard.Board.ScoreOf(profile, current));
        }

        return [.. scores];
    }

    /// <summary>Fills in what an upload leaves empty. Without the seasons, every login would wipe the player's scores.</summary>
    public async Task CompleteAsync(ProfilePackedInfo profile, CancellationToken cancel)
    {
        // A season that ends now may bring a prize.
        var seasons = new List<Season>();
        foreach (var leaderboard in all)
            seasons.Add(await leaderboard.GetSeasonAsync(cancel));
        var prizes = await table.GetPrizesAsync(profile.Id);
        foreach (var (leaderboard, season) in all.Zip(seasons))
            leaderboard.Board.Complete(profile, season.Iteration, prizes.Find(x => x.Board == leaderboard.Board.Type && !x.IsClaimed)?.Block);
    }

    /// <summary>May come twice, as the first answer may have been lost: the game takes the prize only once.</summary>
    public async Task<LeaderboardRewardsClaimingDataRes> ClaimAsync(long player, LeaderboardRewardsClaimingDataReq request, CancellationToken cancel)
    {
        var season = await this[request.LeaderboardType].GetSeasonAsync(cancel);
        var prize = (await table.GetPrizesAsync(player)).Find(x => x.Board == request.LeaderboardType);
        if (prize == null)
            return new() { Result = RewardsClaimingResults.PlayerNotFound };

        // A newer prize is on its way to him. A season ends in each lobby by its own clock, or just now.
        bool isKnown = request.IterationIndex >= season.Iteration && request.IterationIndex > prize.Iteration;
        return new()
        {
            Result = isKnown && (prize.IsClaimed || await table.ClaimAsync(player, prize, cancel))
                ? RewardsClaimingResults.Success
                : RewardsClaimingResults.TryAgainLater,
        };
    }

    public void Dispose() => Array.ForEach(all, x => x.Dispose());
}
