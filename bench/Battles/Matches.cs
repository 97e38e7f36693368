using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace Bench.Battles;

/// <summary>Single battles of ordinary players, made up to compare something.</summary>
internal static class Matches
{
    private const double Ordinary = 0.5;

    private static readonly int[] CreatureLevels = [3, 10, 18];

    /// <summary>Enemies who are so many times as strong as the player's creatures.</summary>
    public static BattleOutcome AgainstPower(Ring ring, Random luck, double power, double? thoughtful)
    {
        var mine = Teams.Draw(luck, luck.Next(6, 31));
        return ring.Fight(mine, Oppose(luck, mine, power), thoughtful);
    }

    /// <summary>Whoever the level's boss meets, with a team as good as its whole collection.</summary>
    public static BattleOutcome AgainstBoss(Ring ring, Random luck, long boss, int playerLevel)
    {
        var mine = Collect(luck, playerLevel);
        var met = new MapBossInfo { DataRef = boss };
        Client.S.Profile.UpdateBossTeam(met);
        return ring.Fight(mine, met.BossTeamGeneratedData.ToBattleTeam(), Ordinary);
    }

    /// <summary>Those who hold a mine shaft, against such a team.</summary>
    public static BattleOutcome AgainstDefenders(Ring ring, Random luck, long mineShaft, int playerLevel)
    {
        var mine = Collect(luck, playerLevel);
        var met = new MapMineShaftInfo { DataRef = mineShaft };
        Client.S.Profile.UpdateMineShaftTeam(met);
        return ring.Fight(mine, met.DefendersTeamGeneratedData.ToBattleTeam(), Ordinary);
    }

    /// <summary>Species of one rarity and one level.</summary>
    public static Match<string> WithinRarity(Ring ring, Random luck, CreatureRarityType rarity)
    {
        var species = StaticData.S.Creatures.Values.Where(x => x.Rarity == rarity).ToArray();
        int level = CreatureLevels[luck.Next(CreatureLevels.Length)];
        CreatureData[] mine = Draw(luck, species), theirs = Draw(luck, species);
        var outcome = ring.Fight([.. mine.Select(x => Teams.Describe(x, level))], [.. theirs.Select(x => Teams.Describe(x, level))], Ordinary);
        return new([.. mine.Select(x => x.LocName)], [.. theirs.Select(x => x.LocName)], outcome);
    }

    /// <summary>Any species, each against one of the same power.</summary>
    public static Match<CreatureType> Mixed(Ring ring, Random luck)
    {
        var mine = Teams.Draw(luck, luck.Next(19, 31));
        var theirs = Oppose(luck, mine, power: 1);
        return new([.. mine.Select(TypeOf)], [.. theirs.Select(TypeOf)], ring.Fight(mine, theirs, Ordinary));
    }

    /// <summary>A team that is all the player has.</summary>
    private static BattleCreatureDesc[] Collect(Random luck, int playerLevel)
    {
        var team = Teams.Draw(luck, playerLevel);
        ServerProfile.S.Collection.Creatures = [.. team.Select(x => new CollectedCreatureInfo
        {
            DataRef = x.DataRef,
            Level = x.Level,
            CollectionState = CreatureCollectionState.Collected,
            Abilities = [.. Enum.GetValues<CreatureAbilityType>().Select(type => new CreatureAbilityInfo(type, x.GetAbilityLevel(type)))],
        })];
        return team;
    }

    private static CreatureType TypeOf(BattleCreatureDesc creature) => StaticData.S.Creatures[creature.DataRef].CreatureType;

    private static BattleCreatureDesc[] Oppose(Random luck, BattleCreatureDesc[] team, double power) =>
        [.. Draw(luck, [.. StaticData.S.Creatures.Values]).Zip(team, (species, model) => Teams.Train(species, model.CurrentBattlePower * power))];

    private static CreatureData[] Draw(Random luck, CreatureData[] from)
    {
        luck.Shuffle(from);
        return from[..3];
    }

    /// <summary>Who stood on both sides.</summary>
    internal sealed record Match<T>(T[] Mine, T[] Theirs, BattleOutcome Outcome);
}
