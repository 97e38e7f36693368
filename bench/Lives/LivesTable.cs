using System.Globalization;
using LibCore.Running;
using OrvikClient.Logic;
using SceneEngine;
using TestBed;

namespace Bench.Lives;

/// <summary>Lets players live with the real rules and the real game data for some weeks, and prints what became of them.</summary>
internal static class LivesTable
{
    private static readonly PlayStyle[] Styles =
    [
        new("20 minutes a day, a bit of everything", 20, 1, 0.3),
        new("20 minutes a day, mostly catches", 20, 1, 0.05),
        new("20 minutes a day, mostly battles", 20, 1, 0.7),
        new("8 minutes every second day", 8, 2, 0.3),
        new("60 minutes a day", 60, 1, 0.3),
        new("20 minutes a day, a bit of everything, and every film", 20, 1, 0.3, WatchesFilms: true),
    ];

    /// <summary>The days that have a row of their own; later ones share it by the week.</summary>
    private const int DayByDay = 14;

    /// <summary>Players have no fixed hour; each has other creatures about.</summary>
    private static readonly int[] Hours = [17, 12, 20, 7];

    public static void Print(int days, int seed)
    {
        var diaries = new Diary[Styles.Length];
        Parallel.For(0, Styles.Length, i => TestGame.Run(async game => diaries[i] = await LiveAsync(game, Styles[i], days), seed));
        for (int i = 0; i < Styles.Length; i++)
            Print(Styles[i], diaries[i]);
    }

    private static async Task<Diary> LiveAsync(TestGame game, PlayStyle style, int days)
    {
        var luck = MainThread.Current.Luck.NewRandom();
        var skill = new HumanSkill(luck, new Resources(Path.Combine(AppContext.BaseDirectory, "resources")));
        var device = new TownDevice();
        var home = device.LastPlayerPosition;
        var diary = new Diary();
        var firstDay = game.Clock.GetUtcNow().Date.AddDays(1);
        await device.LookAroundAsync();
        for (int day = 1; day <= days; day += style.EveryDays)
        {
            var begin = firstDay.AddDays(day - 1).AddHours(Hours[day % Hours.Length]);
            await MainThread.Current.Delay(begin - game.Clock.GetUtcNow().UtcDateTime);
            device.LastPlayerPosition = home;
            using var client = await TestClient.StartAsync(game, device);
            diary.Follow(Client.S.GameEvents);
            await new Outing(client, device, style, diary, skill, luck).PlayAsync();
            diary.Write(day);
        }

        return diary;
    }

    private static void Print(PlayStyle style, Diary diary)
    {
        string levels = string.Join(", ", diary.FirstLevels.Select(x => $"{x:m\\:ss}"));
        Say($"\n{style.Name}: new levels after {levels}, three creatures after {diary.ThreeCreatures:m\\:ss}, "
            + $"days without an improvement: {diary.Pages.Count(x => !x.HasImproved)}\n");
        Say(" Day Level Species Stars  Best  Power  Coins  Gems Elements Rarities Star stones  New");
        foreach (var pages in diary.Pages.GroupBy(x => x.Day <= DayByDay ? x.Day : x.Day + 6 - ((x.Day - 1) % 7)))
        {
            var x = pages.Last();
            Say($"{x.Day,4} {x.Level,5} {x.Species,7} {x.Stars,5} {x.BestLevel,5:0.0} {x.Power,6} {x.Owned["SoftCurrency"],6} "
                + $"{x.Owned["HardCurrency"],5} {Sum(x, "Yellow", "Aqua", "Red"),8} {Sum(x, "Green", "Blue", "Purple", "Orange"),8} "
                + $"{Sum(x, "Glass", "Rose", "Star"),11}  {string.Join(", ", pages.SelectMany(y => y.News))}");
        }

        Say("\nResource               Earned  Spent   Left");
        foreach (var (type, (earned, spent, left)) in diary.Flow.OrderBy(x => $"{x.Key}", StringComparer.Ordinal))
            Say($"{type,-20} {earned,8} {spent,6} {left,6}");
        var deeds = diary.Deeds.CountBy(x => x).OrderBy(x => x.Key, StringComparer.Ordinal);
        Say("\nHow often: " + string.Join(", ", deeds.Select(x => $"{x.Key} {x.Value}")));
    }

    private static int Sum(DiaryPage page, params string[] stones) => stones.Sum(x => page.Owned["Stone" + x]);

    private static void Say(FormattableString line) => Console.WriteLine(line.ToString(CultureInfo.InvariantCulture));

    private static void Say(string line) => Console.WriteLine(line);
}
