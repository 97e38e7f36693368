/*
 * Gathers what happens to a player and sums it up in one page for each day written. Follow adds up
 * resources as their events come, Look reads the profile and the map for first successes and new
 * names, and Deeds is filled from outside. Write then makes a page of the present state and of
 * whatever is new since the pages before. What Look has not yet seen by then waits for a later
 * page.
 */
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace Bench.Lives;

/// <summary>What has become of a player, day by day.</summary>
internal sealed class Diary
{
    /// <summary>
    /// Deeds that begin with one of these are not news.
    /// </summary>
    private static readonly string[] Everyday = ["Walk", "Team", "Lost"];

    private readonly HashSet<string> known = [];
    private readonly HashSet<string> met = [];
    private int written;

    /// <summary>Everything the player has done.</summary>
    public List<string> Deeds { get; } = [];

    public List<DiaryPage> Pages { get; } = [];

    /// <summary>Earned and spent.</summary>
    public Dictionary<ResourceType, (int Earned, int Spent, int Left)> Flow { get; } = [];

    /// <summary>How long it took to reach each new level of the first time of play.</summary>
    public List<TimeSpan> FirstLevels { get; } = [];

    public TimeSpan? ThreeCreatures { get; private set; }

    /// <summary>To be called in every game, as its events end with it.</summary>
    public void Follow(GameEvents events) => events.OnResourcesChanged += changes =>
    {
        foreach (var x in changes)
        {
            met.Add($"{x.ResourceType}");
            var (earned, spent, _) = Flow.GetValueOrDefault(x.ResourceType);
            // A delta of -30 adds 30 to spent, as taking away a negative number adds it, and
            // nothing to earned.
            Flow[x.ResourceType] = (earned + Math.Max(0, x.Delta), spent - Math.Min(0, x.Delta), x.NewValue);
        }
    };

    /// <summary>Notes the first successes, and whom the player meets.</summary>
    public void Look(TimeSpan played)
    {
        if (ClientProfile.S.Progress.Level >= StaticData.S.Settings.MinLevelForCampaign)
            met.UnionWith(ClientProfile.S.Campaign.Campaigns.Select(x => StaticData.S.Campaigns[x.CampaignRef].LocName));
        met.UnionWith(Server.S.Map.AllQuads.SelectMany(x => x.Dynamic.Bosses).Select(x => StaticData.S.Bosses[x.DataRef].LocName));
        met.UnionWith(ClientProfile.S.Base.UnlockedCharacters.Select(x => StaticData.S.Characters[x].LocName));
        if (Collected().Max(x => x.Stars) is > 0 and int stars)
            met.Add($"star {stars}");
        // Ends with the first page. A player found at level 4 with nothing noted yet gets three
        // entries of the same time.
        while (Pages.Count == 0 && FirstLevels.Count < ClientProfile.S.Progress.Level - 1)
            FirstLevels.Add(played);
        if (Collected().Count() >= 3)
            ThreeCreatures ??= played;
    }

    public void Write(int day)
    {
        var me = ClientProfile.S;
        // The deeds since the last page; written may move on only after they are taken.
        var today = Deeds.Skip(written).ToList();
        written = Deeds.Count;
        Client.S.Profile.GetPlayerCollectionTopCreaturesData(out var best, limit: 3);
        // Add is true the first time a name comes, so it filters and remembers at once. All three
        // sources share known, and everyday deeds are turned away before they reach it.
        string[] news =
        [
            .. Collected().Select(x => StaticData.S.Creatures[x.DataRef].LocName).Where(known.Add),
            .. met.Where(known.Add),
            .. today.Distinct().Where(x => !Everyday.Any(y => x.StartsWith(y, StringComparison.Ordinal)) && known.Add(x)),
        ];
        Pages.Add(new DiaryPage
        {
            Day = day,
            Level = me.Progress.Level,
            Species = Collected().Count(),
            Stars = Collected().Sum(x => x.Stars),
            BestLevel = best.Average(x => me.Collection.GetCreature(x.DataRef)!.Level),
            Power = best.Sum(x => x.BattlePower),
            Owned = StaticData.S.Resources.Keys.ToDictionary(x => $"{x}", me.GetResource),
            HasImproved = today.Exists(x => x is "Upgrade" or "Ability" or "Star"),
            News = news,
        });
    }

    private static IEnumerable<CollectedCreatureInfo> Collected() =>
        ClientProfile.S.Collection.Creatures.Where(x => x.CollectionState == CreatureCollectionState.Collected);
}
