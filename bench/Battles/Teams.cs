using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace Bench.Battles;

/// <summary>Teams as players of some level have them.</summary>
internal static class Teams
{
    private const int Size = 3;

    /// <summary>The level of an ordinary player's best creatures over his own.</summary>
    private static readonly (int Player, double Creatures)[] Growth = [(1, 1), (4, 2.5), (10, 6.7), (18, 10), (25, 13), (30, 15), (46, 20)];

    /// <summary>Any three species that such a player can have met.</summary>
    public static BattleCreatureDesc[] Draw(Random luck, int playerLevel)
    {
        var known = StaticData.S.Creatures.Values.Where(x => x.NeedLevel <= playerLevel).ToArray();
        luck.Shuffle(known);
        return [.. known.Take(Size).Select(x => Describe(x, LevelOfCreatures(luck, playerLevel)))];
    }

    public static BattleCreatureDesc Describe(CreatureData species, int level) => species.ToBattleDesc(level, stars: 0, level, level, level);

    /// <summary>Somebody of the species, as strong as is asked for.</summary>
    public static BattleCreatureDesc Train(CreatureData species, double power) => new[]
    {
        Client.S.Profile.GenerateEnemyData(species.DataId, isLeader: false, scale: 1, (int)Math.Round(power), allowStars: true, out _),
    }.ToBattleTeam()[0];

    private static int LevelOfCreatures(Random luck, int playerLevel)
    {
        int next = Math.Max(1, Array.FindIndex(Growth, x => x.Player >= playerLevel));
        var (from, to) = (Growth[next - 1], Growth[next]);
        double level = double.Lerp(from.Creatures, to.Creatures, (double)(playerLevel - from.Player) / (to.Player - from.Player));
        return (int)(level + luck.NextDouble());
    }
}
