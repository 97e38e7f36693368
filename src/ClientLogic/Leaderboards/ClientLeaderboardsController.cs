using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <summary>The lobby's leaderboards. <see cref="this[LeaderboardTypes]"/> has the rows; what else there is to know and to win stands here.</summary>
public sealed partial class ClientLeaderboardsController
{
    private static readonly LogCat Log = new("Leaderboard");

    private readonly ClientLeaderboard[] all = [new ClientGlobalLeaderboard(), new ClientDuelistsLeaderboard(), new ClientGladiatorArenaLeaderboard()];
    private bool allowExtrapolation;

    /// <summary>Ends with the loops; nobody is asked for anything before they run.</summary>
    private CancellationTokenSource cts = new();

    /// <summary>Whether somebody looks at the leaderboards: the player's own row in them follows what he does.</summary>
    public bool AllowExtrapolation
    {
        get => allowExtrapolation;
        set
        {
            if (allowExtrapolation == value)
                return;
            allowExtrapolation = value;
            if (value)
                all.ForEach(x => x.RebuildExtrapolatedList());
        }
    }

    public ClientLeaderboard this[LeaderboardTypes type] => Array.Find(all, x => x.Type == type)
        ?? throw new ArgumentOutOfRangeException(nameof(type), type, "Unknown leaderboard type");

    /// <summary>Running workers are replaced.</summary>
    public void StartBgWorkers()
    {
        StopBgWorkers();
        Client.S.GameEvents.OnProfileUpdated += OnProfileUpdated;
        cts = new CancellationTokenSource();
        all.ForEach(x => x.UpdateThreadAsync(cts.Token).RunInParrallel(configureAwait: true));
    }

    public void StopBgWorkers()
    {
        Client.S.GameEvents.OnProfileUpdated -= OnProfileUpdated;
        cts.Cancel();
    }

    /// <summary>When the lobby makes the next page; false before there is one.</summary>
    public bool GetNextLeaderboardUpdateTime(LeaderboardTypes type, out DateTime nextUpdateTime)
    {
        nextUpdateTime = this[type].Page?.NextLeaderboardDataUpdateTime ?? default;
        return this[type].Page != null;
    }

    /// <summary>When the season ends; false before there is a page.</summary>
    public bool GetLeaderboardResetTime(LeaderboardTypes type, out DateTime resetTime)
    {
        resetTime = this[type].Page?.LeaderboardResetTime ?? default;
        return this[type].Page != null;
    }

    public int GetLeaderboardTotalPlayersCount(LeaderboardTypes type) => this[type].Page?.PlayersCount ?? 0;

    /// <summary>A player's place in the lobby's own list, from 1 on; false when he isn't in it.</summary>
    public bool GetTopPlayerPlaceInLeaderboardServerData(LeaderboardTypes type, long playerId, out int place)
    {
        place = this[type].Page?.GetTopPlayers().ToList().FindIndex(x => x.Id == playerId) + 1 ?? 0;
        return place > 0;
    }

    /// <summary>Level, character and team of the player at this place, from 1 on; none when the lobby can't tell.</summary>
    public Task<LeaderboardPlayerEntityDetailsData?> GetLeaderboardPlayerDetailsFromCacheOrServerAsync(LeaderboardTypes type, uint playerPlace) =>
        this[type].GetPlayerDetailsAsync(playerPlace, cts.Token);

    private void OnProfileUpdated(ProfileUpdateFlags changes)
    {
        if (allowExtrapolation)
            all.ForEach(x => x.OnProfileUpdated());
    }
}
