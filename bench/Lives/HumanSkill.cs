using OrvikClient.Data;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;
using SceneEngine;
using TestBed;

namespace Bench.Lives;

/// <summary>An ordinary hand. Its luck depends on the creature and the player's level, and on the power of both sides.</summary>
internal sealed class HumanSkill(Random luck, Resources resources) : Skill
{
    private const CreatureUpgradeStatus OnlyCoinsMissing = CreatureUpgradeStatus.CanUpgrade | CreatureUpgradeStatus.NotEnoughCurrency;

    private static readonly TimeSpan LessonTime = TimeSpan.FromSeconds(75);
    private static readonly TimeSpan CatchTime = TimeSpan.FromSeconds(24);
    private static readonly TimeSpan AvatarCatchTime = TimeSpan.FromSeconds(5);
    private static readonly TimeSpan BattleTime = TimeSpan.FromSeconds(60);

    /// <summary>From this chance on the player leaves a catch to the avatar.</summary>
    private const int GoodChance = 50;

    /// <summary>Enough of one kind to throw them at anyone.</summary>
    private const int ManyBombs = 8;

    /// <summary>Percent of creatures caught over the player's level, as a script's <c>chances</c> counts them.</summary>
    private static readonly Dictionary<CreatureRarityType, (double Level, double Caught)[]> Catches = new()
    {
        [CreatureRarityType.Common] = [(1, 97), (10, 99)],
        [CreatureRarityType.Rare] = [(1, 80), (5, 90), (10, 95), (30, 99)],
        [CreatureRarityType.Epic] = [(1, 15), (5, 35), (10, 60), (20, 73), (30, 94)],
        [CreatureRarityType.Legendary] = [(1, 8), (5, 15), (10, 32), (20, 50), (30, 67)],
    };

    /// <summary>Percent of battles won over the enemy's power, as a share of the player's; <c>battles</c> counts them.</summary>
    private static readonly (double Power, double Won)[] Victories =
        [(0.9, 99), (0.95, 98), (1, 92), (1.03, 84), (1.05, 79), (1.08, 65), (1.1, 52), (1.15, 32), (1.25, 7)];

    /// <summary>A leader and two weaker ones are beaten like three equals of this share of their power.</summary>
    private const double LeaderTeam = 0.97;

    private static ClientProfile Me => ClientProfile.S;

    public override CatchPlayed Catch(CreatureData species, CatchType type, int avatarChance)
    {
        if (type == CatchType.Tutorial)
            return new(type, LessonTime, Bombs: 0, IsWon: true);
        if (avatarChance >= GoodChance)
            return new(CatchType.Auto, AvatarCatchTime, Bombs: 0, Happens(avatarChance));

        // Two bombs save a third of the creatures that would get away.
        int owned = Math.Max(Me.GetResource(ResourceType.ExplosionBomb), Me.GetResource(ResourceType.FreezeBomb));
        int bombs = owned >= ManyBombs || (species.Rarity != CreatureRarityType.Common && owned >= 2) ? 2 : 0;
        double missed = 100 - Between(Catches[species.Rarity], Me.Progress.Level);
        return new(type, CatchTime, bombs, Happens(100 - (bombs > 0 ? missed * 2 / 3 : missed)));
    }

    public override BattlePlayed Fight(BattleType type, int? enemyPower)
    {
        double power = enemyPower ?? MakeUpOpponent(type);
        if (type == BattleType.BossBattle)
            power *= LeaderTeam;
        return new(BattleTime, Happens(Between(Victories, power / Client.S.Profile.GetCurrentPlayerBattlePower())));
    }

    /// <summary>Coins first go to the best creatures, and gems to new characters.</summary>
    public override bool Buys(ShopItemData item)
    {
        var price = item.Price!;
        if (price.IsFree || item.Category == ShopCategoryType.SpecialOffers || item.Rewards[0].Type.ToString() == "Teleport_L1")
            return price.IsFree;
        return price.Type == PriceType.HardCurrency
            ? !IsMissingCharacter && item.Category is not (ShopCategoryType.SoftCurrency or ShopCategoryType.PowerUps)
            : item.Category != ShopCategoryType.HardCurrency && Me.GetResource(ResourceType.SoftCurrency) >= price.Amount + Savings;
    }

    private static bool IsMissingCharacter =>
        StaticData.S.Characters.Values.Any(
            x => x is { IsUnavailable: false, Unlock: not null } && !Me.Base.UnlockedCharacters.Contains(x.DataId));

    /// <summary>What the next level of the three best creatures takes, where only coins are missing.</summary>
    private static int Savings
    {
        get
        {
            Client.S.Profile.GetPlayerCollectionTopCreaturesData(out var best, limit: 3);
            return best.Sum(x => Client.S.Profile.CheckCreatureUpgrade(x.DataRef, out _, out int price) == OnlyCoinsMissing ? price : 0);
        }
    }

    private static double Between((double At, double Value)[] points, double at)
    {
        int next = Array.FindIndex(points, x => x.At > at);
        if (next <= 0)
            return next == 0 ? points[0].Value : points[^1].Value;
        var (from, to) = (points[next - 1], points[next]);
        return double.Lerp(from.Value, to.Value, (at - from.At) / (to.At - from.At));
    }

    /// <summary>One opponent for each of the player's creatures, stronger with every victory in a row.</summary>
    private int MakeUpOpponent(BattleType type)
    {
        var game = Client.S.Profile;
        var opponents = resources.Load<CreaturesMappingParameters>($"Opponents/{type}")!;
        int victories = type == BattleType.GladiatorArena ? game.GetSequentialGladiatorArenaVictories() : game.GetSequentialArenaVictories();
        opponents.PrepareMappingData(StaticData.S.Creatures.Values);
        game.GetPlayerCollectionTopCreaturesData(out var team, limit: 3);
        var species = new List<long>();
        int total = 0;
        foreach (var creature in team)
        {
            int desired = MathEx.RoundToInt(creature.BattlePower * opponents.GetConsecutiveVictoriesBattlePowerMultiplier(luck, victories));
            species.Add(opponents.GetRandomSuitableCreatureId(luck, creature.DataRef, species, StaticData.S.Creatures.Values));
            game.GenerateEnemyData(species[^1], isLeader: false, scale: 1, desired, allowStars: true, out int power);
            total += power;
        }

        return total;
    }

    private bool Happens(double percent) => luck.NextDouble() * 100 < percent;
}
