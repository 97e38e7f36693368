using System.Diagnostics;
using System.Globalization;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace Bench.Battles;

/// <summary>Prints how battles go, by the game's own rules and data.</summary>
internal static class BattlesTable
{
    private const double Ordinary = 0.5;

    private static readonly int[] Levels = [3, 10, 18];

    public static void Print(int count, int seed)
    {
        var watch = Stopwatch.StartNew();
        var outcomes = Ring.Fight(Enumerable.Range(0, count).ToList(), (ring, i) => WithinRarity(ring, i), seed);
        Say($"{count} battles, {outcomes.Sum(x => x.Outcome.Seconds):0} s in {watch.Elapsed.TotalSeconds:0.0} s");
        double[] seconds = [.. outcomes.Select(x => (double)x.Outcome.Seconds).Order()];
        Say($"Average {seconds.Average():0} s, 8 of 10 {seconds[count / 10]:0} to {seconds[count * 9 / 10]:0}, longest {seconds[^1]:0}");
        Say($"Player won {100.0 * outcomes.Count(x => x.Outcome.IsWon) / count:0} %");
        foreach (var species in outcomes.SelectMany(x => x.Mine.Select(y => (y, Won: x.Outcome.IsWon)).Concat(x.Theirs.Select(y => (y, Won: !x.Outcome.IsWon))))
            .GroupBy(x => x.y).OrderBy(x => x.Key))
            Say($"{species.Key,4} {100.0 * species.Count(x => x.Won) / species.Count():0} % of {species.Count()}");
    }

    private static (long[] Mine, long[] Theirs, BattleOutcome Outcome) WithinRarity(Ring ring, int i)
    {
        var rarity = Enum.GetValues<CreatureRarityType>()[i % 4];
        int level = Levels[i / 4 % 3];
        var luck = new Random(i);
        var all = StaticData.S.Creatures.Values.Where(x => x.Rarity == rarity).ToArray();
        luck.Shuffle(all);
        var mine = all[..3];
        luck.Shuffle(all);
        var theirs = all[..3];
        BattleCreatureDesc[] Team(CreatureData[] x) => [.. x.Select(y => y.ToBattleDesc(level, 0, level, level, level))];
        return ([.. mine.Select(x => x.DataId)], [.. theirs.Select(x => x.DataId)], ring.Fight(Team(mine), Team(theirs), Ordinary));
    }

    private static void Say(FormattableString line) => Console.WriteLine(line.ToString(CultureInfo.InvariantCulture));
}
