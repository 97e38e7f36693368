/*
 * Fights batches of battles and prints section by section what percentage was won: in the arena,
 * against stronger enemies, bosses and mine shaft defenders, then by species and by type.
 * Ring.Fight plays each batch from the same seed through a method of Matches or Career and hands
 * back the results; Won or Shares turns them into text by way of Percent. FindBosses and
 * FindMineShafts read from the static data whom to fight, inside TestServer.Run.
 */
using System.Diagnostics;
using System.Globalization;
using RuvAzor.Data;
using RuvAzor.Host;
using TestBed;

namespace Bench.Battles;

/// <summary>Prints how battles go, by the game's own rules and data. All shares are percents.</summary>
internal static class BattlesTable
{
    private static readonly int[] PlayerLevels = [6, 10, 18, 30];
    private static readonly double[] Powers = [0.9, 0.95, 1, 1.03, 1.05, 1.08, 1.1, 1.15, 1.25];

    /// <summary>How often they think; none for one who never uses an ultimate ability.</summary>
    private static readonly (string Name, double? Thoughtful)[] Players =
        [("never strikes", null), ("strikes at anybody", 0), ("looks first", 1), ("ordinary", 0.5)];

    /// <param name="count">Battles in each line.</param>
    public static void Print(int count, int seed)
    {
        var watch = Stopwatch.StartNew();
        PrintArena(count, seed);
        Say($"\nEnemies so many times as strong {string.Concat(Powers.Select(x => $"{x,5:0.00}"))}");
        foreach (var (name, thoughtful) in Players)
        {
            // Nothing is fought yet: Select is lazy, and the battles run while the next line joins
            // the shares. Going through won a second time would fight them all again.
            var won = Powers.Select(x => Won(Ring.Fight(count, (ring, luck) => Matches.AgainstPower(ring, luck, x, thoughtful), seed)));
            Say($"  {name,-29} {string.Concat(won.Select(x => $"{x,5}"))}");
        }

        Say("\nBosses at the level from which players meet them");
        foreach (var (boss, level) in FindBosses())
            Say($"  {boss} at {level,2}: {Won(Ring.Fight(count, (ring, luck) => Matches.AgainstBoss(ring, luck, boss, level), seed))}");
        Say($"\nDefenders of mine shafts {string.Join(' ', PlayerLevels.Select(x => $"level {x,2}"))}");
        foreach (long mine in FindMineShafts())
        {
            var won = PlayerLevels.Select(x => Won(Ring.Fight(count, (ring, luck) => Matches.AgainstDefenders(ring, luck, mine, x), seed)));
            Say($"  {mine,-22} {string.Join(' ', won.Select(x => $"{x,8}"))}");
        }

        Say("\nWon by each species within its rarity");
        foreach (var rarity in Enum.GetValues<CreatureRarityType>())
            Say($"  {rarity,-10} {Shares(Ring.Fight(count, (ring, luck) => Matches.WithinRarity(ring, luck, rarity), seed))}");
        Say("\nWon by each type in mixed teams of equal power");
        Say($"  {Shares(Ring.Fight(count, Matches.Mixed, seed))}");
        Say($"\n{watch.Elapsed.TotalSeconds:0} s");
    }

    /// <summary>All bosses of the map, each with the level from which it is about.</summary>
    private static (long Boss, int Level)[] FindBosses()
    {
        (long Boss, int Level)[] bosses = [];
        // A boss named by several rules is listed once, with its lowest level: sorting comes first
        // and DistinctBy keeps the first it meets, so levels 12 and 8 give 8. The array is filled
        // inside the callback, so no query is left to run after it.
        TestServer.Run(_ => bosses =
        [
            .. StaticData.S.MapGroups.Values
                .Where(x => x.Type == GroupContentType.Bosses)
                .SelectMany(x => x.Items!.Items, (rule, boss) => (Boss: boss.DataRef, Level: rule.SpawnLevels.min))
                .OrderBy(x => x.Level)
                .DistinctBy(x => x.Boss),
        ]);
        return bosses;
    }

    private static long[] FindMineShafts()
    {
        long[] shafts = [];
        TestServer.Run(_ => shafts = [.. StaticData.S.MineShafts.Keys.Order()]);
        return shafts;
    }

    private static void PrintArena(int count, int seed)
    {
        BattleOutcome[] ordinary = [];
        Say($"Arena                {string.Join(' ', PlayerLevels.Select(x => $"level {x,2}"))}  first {Career.FirstBattles}");
        foreach (var (name, thoughtful) in Players)
        {
            // A career is 25 battles, so a count of 1000 makes 40 careers for each level, and a
            // count below 25 still makes one. ConvertAll fights at once, which lets the lines
            // below go through the outcomes several times.
            var careers = Array.ConvertAll(PlayerLevels, level =>
                Ring.Fight(Math.Max(1, count / Career.Battles), (ring, luck) => Career.Fight(ring, luck, level, thoughtful), seed));
            var later = careers.Select(x => Won(x.SelectMany(y => y.Skip(Career.FirstBattles))));
            Say($"  {name,-18} {string.Join(' ', later.Select(x => $"{x,8}"))} {Won(careers.SelectMany(x => x).SelectMany(x => x.Take(Career.FirstBattles))),8}");
            // Each player replaces the outcomes of the one before, so the seconds below are those
            // of the last entry in Players.
            ordinary = [.. careers.SelectMany(x => x).SelectMany(x => x)];
        }

        float[] seconds = [.. ordinary.Select(x => x.Seconds).Order()];
        // Leaves out a tenth at each end of the sorted lengths: of 100 battles, the entries at 10
        // and 90 are printed.
        Say($"  seconds: average {seconds.Average():0}, 8 of 10 {seconds[seconds.Length / 10]:0} to {seconds[seconds.Length * 9 / 10]:0}, longest {seconds[^1]:0}");
    }

    private static string Won(IEnumerable<BattleOutcome> outcomes) => Percent([.. outcomes.Select(x => x.IsWon)]);

    /// <summary>Both sides count, so that half of all have won.</summary>
    private static string Shares<T>(IEnumerable<Matches.Match<T>> matches)
        where T : notnull
    {
        // A battle without a winner has IsWon false, and so counts as won for each creature of
        // Theirs.
        var all = matches.SelectMany(x => x.Mine.Select(y => (Who: y, x.Outcome.IsWon)).Concat(x.Theirs.Select(y => (Who: y, IsWon: !x.Outcome.IsWon))));
        return string.Join(", ", all.GroupBy(x => x.Who).OrderBy(x => $"{x.Key}", StringComparer.Ordinal).Select(x => $"{x.Key} {Percent([.. x.Select(y => y.IsWon)])}"));
    }

    /// <summary>
    /// The 100.0 keeps the division from dropping fractions: 2 of 3 gives 67.
    /// </summary>
    private static string Percent(bool[] won) => (100.0 * won.Count(x => x) / won.Length).ToString("0", CultureInfo.InvariantCulture);

    private static void Say(FormattableString line) => Console.WriteLine(line.ToString(CultureInfo.InvariantCulture));

    private static void Say(string line) => Console.WriteLine(line);
}
