using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <summary>
/// One leaderboard as the player sees it: the lobby's page of the best, and in it the player himself as he stands now. Who is not among the best
/// has an estimated place of his own.
/// </summary>
public abstract partial class ClientLeaderboard
{
    private readonly List<ILeaderboardPlayerEntityData> rows = [];
    private DateTime lastLocalModification;

    /// <summary>The rows or the player's own place have changed.</summary>
    public event Action? OnDataChanged;

    public abstract LeaderboardTypes Type { get; }

    /// <summary>The best players, the first one first.</summary>
    public IReadOnlyList<ILeaderboardPlayerEntityData> Rows => rows;

    /// <summary>The player, when he isn't among <see cref="Rows"/>.</summary>
    public ClientLeaderboardOutsiderPlayerData? CurrentPlayerOutsiderData { get; private set; }

    /// <summary>What the lobby has last sent; missing until then.</summary>
    public BaseLeaderboardPackedInfo? Page { get; private set; }

    protected static ClientProfile Player => ClientProfile.S;

    /// <summary>Puts the player into the lobby's list.</summary>
    internal void RebuildExtrapolatedList()
    {
        rows.Clear();
        CurrentPlayerOutsiderData = null;
        if (Page != null)
        {
            rows.AddRange(Page.GetTopPlayers());
            AddPlayer(Page);
        }

        OnDataChanged.TellEach();
    }

    /// <summary>The player may have earned something.</summary>
    internal void OnProfileUpdated()
    {
        if (!wasCacheProcessed || !UpdateLastKnownData(Player.Progress))
            return;
        lastLocalModification = ServerTime.UtcNow;
        RebuildExtrapolatedList();
    }

    /// <summary>The player's own row.</summary>
    protected abstract ILeaderboardPlayerEntityData MakeRow(ProfileProgress progress, DateTime lastModification);

    /// <summary>Whether the player has fought for this leaderboard.</summary>
    protected abstract bool HasPlayed(ProfileProgress progress);

    /// <summary>True when the player's figures are others than before.</summary>
    protected abstract bool UpdateLastKnownData(ProfileProgress progress);

    private static int Compare(ILeaderboardPlayerEntityData a, ILeaderboardPlayerEntityData b) => b.GetRank().CompareTo(a.GetRank());

    /// <summary>Then the lobby knows since when, and all see the same order.</summary>
    private static bool IsEqual(ILeaderboardPlayerEntityData a, ILeaderboardPlayerEntityData b) =>
        a.GetRank() with { Changed = 0 } == b.GetRank() with { Changed = 0 };

    private void AddPlayer(BaseLeaderboardPackedInfo page)
    {
        int known = rows.FindIndex(x => x.Id == Player.ServerPlayerId);
        var row = MakeRow(Player.Progress, lastLocalModification);
        if (known >= 0 && IsEqual(row, rows[known]))
            row = MakeRow(Player.Progress, new DateTime(rows[known].GetRank().Changed));
        row.Id = Player.ServerPlayerId;
        row.Nickname = DataProtection.Encrypt(Player.Base.Nickname);
        int place = EstimatePlace(page, row.GetScore(), known);
        if (known >= 0)
            rows.RemoveAt(known);

        bool hasRoom = place <= rows.Count || rows.Count < page.PlacesLimit;
        if (!hasRoom && (rows.Count == 0 || Compare(rows[^1], row) < 0))
        {
            CurrentPlayerOutsiderData = new ClientLeaderboardOutsiderPlayerData(row, place);
            return;
        }

        rows.Add(row);
        rows.Sort(Compare);
        if (!hasRoom)
            rows.RemoveAt(rows.Count - 1);
    }

    /// <summary>As if the scores fell evenly from the best player's down to 0.</summary>
    private int EstimatePlace(BaseLeaderboardPackedInfo page, int score, int known)
    {
        int best = known == 0 ? score : rows.Count == 0 ? 0 : rows[0].GetScore();
        if (best == 0)
            return 1;
        int place = page.PlayersCount + (int)Math.Round((double)score * (1 - page.PlayersCount) / best);
        if (HasPlayed(Player.Progress))
            return known >= 0 && place > 1 ? place - 1 : place;
        return Type == LeaderboardTypes.Global ? Math.Max(place, rows.Count + 1) : rows.Count + 1;
    }
}
