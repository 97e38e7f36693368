using LibCore.Running;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <content>Asks the lobby for a new page whenever there is one.</content>
public abstract partial class ClientLeaderboard
{
    private static readonly TimeSpan ShortestPeriod = TimeSpan.FromSeconds(30);

    /// <summary>A page that would hold for longer comes from a lobby whose clock was wrong.</summary>
    private static readonly TimeSpan LongestPeriod = TimeSpan.FromDays(1);

    private static readonly LogCat Log = new("Leaderboard");

    /// <summary>How many prizes the player has claimed. A page that was asked for before still offers the last one.</summary>
    private int claims;

    protected static IRemoteServerConnection Lobby => Client.S.Lobby.Connection;

    private TimeSpan UpdatePeriod => Page == null
        ? ShortestPeriod
        : new TimeSpan(Math.Clamp((Page.NextLeaderboardDataUpdateTime - ServerTime.UtcNow).Ticks, ShortestPeriod.Ticks, LongestPeriod.Ticks));

    /// <summary>Goes on as long as the game runs, and rests while nobody looks at it.</summary>
    internal async Task UpdateThreadAsync(CancellationToken ct)
    {
        wasCacheProcessed = false;
        while (!ct.IsCancellationRequested)
        {
            var pause = ShortestPeriod;
            try
            {
                if (Client.S is { ApplicationActive: true, Lobby.IsConnected: true } && !Player.Tutorial.IsTutorialActive)
                {
                    await ProcessCacheAsync(ct);
                    if (await UpdateAsync(ct))
                        pause = UpdatePeriod;
                }
            }
            catch (Exception ex) when (ex is not OperationCanceledException)
            {
                Log.LogError(ex);
            }

            await MainThread.Current.Delay(pause, ct);
        }
    }

    /// <summary>Grants a prize that the lobby has given away, if it is still here.</summary>
    internal async Task ObtainRewardsAsync(byte[] block, LeaderboardPrize prize)
    {
        claims++;
        if (Client.S.Profile.GetLeaderboardRewardData(Type).AsSpan().SequenceEqual(block))
            await Client.S.Profile.ObtainLeaderboardRewards(Type, prize);
    }

    protected abstract Task<BaseLeaderboardPackedInfo?> AskForPageAsync(int iteration, CancellationToken ct);

    protected abstract Task<LeaderboardPlayerEntityDetailsData?> AskForDetailsAsync(uint place, CancellationToken ct);

    /// <summary>None without a lobby, or when it fails.</summary>
    private async Task<T?> OrNothingAsync<T>(Func<Task<T?>> ask)
        where T : class
    {
        try
        {
            return Lobby.IsConnected ? await ask() : null;
        }
        catch (NetworkErrorException)
        {
            // The connection has reported it.
            return null;
        }
        catch (RequestFailedException ex)
        {
            Log.LogError($"Failed to get {Type} leaderboard data from server, error: {ex.Message}");
            return null;
        }
    }

    /// <summary>The page of the last run is shown at once, and nobody is asked for another one before there is any.</summary>
    private async Task ProcessCacheAsync(CancellationToken ct)
    {
        if (wasCacheProcessed)
            return;
        wasCacheProcessed = true;
        RestorePage();
        var left = Page?.NextLeaderboardDataUpdateTime - ServerTime.UtcNow;
        if (left > TimeSpan.Zero && left <= LongestPeriod && lastProcessedPlayerId == Player.ServerPlayerId)
            await MainThread.Current.Delay(UpdatePeriod, ct);
    }

    private async Task<bool> UpdateAsync(CancellationToken ct)
    {
        int claimsBefore = claims;
        int iteration = Player.Base.GetLeaderboardIteration(Type);
        var page = await OrNothingAsync(() => AskForPageAsync(iteration, ct));
        if (page == null)
            return false;
        var profile = Client.S.Profile;
        if (page.CurrentIteration != iteration)
            await profile.ProcessLeaderboardIterationChange(Type, page.CurrentIteration);
        if (page.RewardDataUpdate is { Length: > 0 } reward && claims == claimsBefore)
            await profile.SetLeaderboardRewardData(Type, reward);
        KeepPage(page);
        Show(page, Player.ServerPlayerId);
        return true;
    }

    private void Show(BaseLeaderboardPackedInfo page, long playerId)
    {
        Page = page;
        lastProcessedPlayerId = playerId;
        if (Client.S.Leaderboards.AllowExtrapolation)
            RebuildExtrapolatedList();
    }
}
