using System.Globalization;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Data.Shop;
using static OrvikClient.News.NewsController;

namespace OrvikClient.News;

/// <summary>
/// Which news there were when the player last looked at them, and in which rounds the leaderboards were. It outlives the game; what isn't in it is new.
/// </summary>
public sealed class NewsControllerStateStorage
{
    private const string Prefix = "NewsStateStorage.";
    private const string Notices = "KnownUpdateNoticeIDs";
    private const string VIPOffers = "KnownVIPDataIDs";
    private const string Offers = "KnownOfferDataIDs";
    private const string Resets = "KnownLeaderboardResets";

    /// <summary>What there may be several of, each with an id.</summary>
    private static readonly string[] Lists = [Notices, VIPOffers, Offers, Resets];

    /// <summary>The name of each leaderboard's round.</summary>
    private static readonly string RoundKey = Prefix + "LastKnown{0}LeaderboardIteration";

    /// <summary>What there is one of at a time. All else is never news once more after a restart.</summary>
    private static readonly Dictionary<NewsType, string> Names = new()
    {
        [NewsType.NewsEnemyAssault] = "WasEnemyAssaultKnown",
        [NewsType.NewsDailyBonus] = "WasDailyBonusKnown",
        [NewsType.NewsVIP] = "WasVIPModeDailyRewardKnown",
        [NewsType.NewsAdGiftReward] = "WasAdGiftBonusKnown",
        [NewsType.NewsIncubatorFinished] = "WasIncubatorFinishedKnown",
        [NewsType.NewsIncubatorSpeedUp] = "WasIncubatorSpeedUpKnown",
        [NewsType.NewsMineShaft] = "WasMineShaftAnnouncementKnown",
    };

    private readonly HashSet<(string Name, long Id)> known = [];
    private readonly Dictionary<LeaderboardTypes, int> rounds = [];

    /// <summary>The player has seen everything that there is.</summary>
    public bool IsValid { get; set; }

    private static Preferences Preferences => Engine.Current.Preferences;

    /// <summary>Where the leaderboards are now.</summary>
    private static IEnumerable<(LeaderboardTypes Type, int Round)> Rounds =>
        Enum.GetValues<LeaderboardTypes>().Select(static x => (x, ClientProfile.S.Base.GetLeaderboardIteration(x)));

    public void Load()
    {
        IsValid = Preferences.GetInt(Prefix + nameof(IsValid)) == 1;
        foreach (var type in Enum.GetValues<LeaderboardTypes>())
            rounds[type] = Preferences.GetInt(GetRoundKey(type), -1);
        known.Clear();
        if (!IsValid)
            return;
        known.UnionWith(Names.Values.Where(x => Preferences.GetInt(Prefix + x) == 1).Select(x => (x, 0L)));
        foreach (string list in Lists)
        {
            for (int i = Preferences.GetInt($"{Prefix}{list}.Count") - 1; i >= 0; i--)
            {
                if (long.TryParse(Preferences.GetString($"{Prefix}{list}.{i}"), CultureInfo.InvariantCulture, out long id))
                    known.Add((list, id));
            }
        }
    }

    /// <summary>While the player has yet to look, what he knew before doesn't matter.</summary>
    public void Save()
    {
        Preferences.Set(Prefix + nameof(IsValid), IsValid ? 1 : 0);
        foreach (var (type, round) in rounds)
            Preferences.Set(GetRoundKey(type), round);
        if (!IsValid)
            return;
        foreach (string name in Names.Values)
            Preferences.Set(Prefix + name, known.Contains((name, 0)) ? 1 : 0);
        foreach (string list in Lists)
        {
            long[] ids = [.. known.Where(x => x.Name == list).Select(x => x.Id)];
            Preferences.Set($"{Prefix}{list}.Count", ids.Length);
            for (int i = 0; i < ids.Length; i++)
                Preferences.Set($"{Prefix}{list}.{i}", ids[i].ToString(CultureInfo.InvariantCulture));
        }
    }

    /// <summary>The player knows these, and no others.</summary>
    public void Refresh(IEnumerable<NewsItemCtx> news)
    {
        known.Clear();
        known.UnionWith(news.Select(Find).OfType<(string, long)>());
    }

    public bool Knows(NewsItemCtx news) => Find(news) is not { } entry || known.Contains(entry);

    public void UpdateLeaderboardIterations()
    {
        foreach (var (type, round) in Rounds)
            rounds[type] = round;
    }

    /// <summary>A leaderboard that the player has looked at has begun anew since.</summary>
    public bool HasNewLeaderboardIteration() => rounds.Any(x => x.Value != -1 && ClientProfile.S.Base.GetLeaderboardIteration(x.Key) > x.Value);

    private static string GetRoundKey(LeaderboardTypes type) => string.Format(CultureInfo.InvariantCulture, RoundKey, type);

    private static (string Name, long Id)? Find(NewsItemCtx news) => news switch
    {
        { newsId: > 0 } => (Notices, news.newsId),
        { offerData: BonusPackData pack } => (Offers, pack.DataId),
        { offerData: { } vip } => (VIPOffers, vip.DataId),
        { newsType: NewsType.NewsLeaderboardReset } => (Resets, Rounds.Sum(static x => x.Round)),
        _ => Names.TryGetValue(news.newsType, out string? name) ? (name, 0) : null,
    };
}
