using BattleBed;
using LibCore.Running;
using OrvikClient.Battle;
using OrvikClient.Data;
using OrvikClient.Logic;
using RuvAzor.Host;
using TestBed;

namespace Bench.Battles;

/// <summary>Where battles are fought that nobody watches, one after the other, on one thread.</summary>
internal sealed class Ring
{
    /// <summary>Nobody has won a longer one.</summary>
    private const float LongestSeconds = 180;

    private readonly Random luck = MainThread.Current.Luck.NewRandom();

    /// <summary>Fights so often, in several rings at once. The same seed gives the same battles.</summary>
    public static TResult[] Fight<TResult>(int count, Func<Ring, Random, TResult> fight, int seed)
    {
        const int rings = 8;
        var results = new TResult[count];
        Parallel.For(0, rings, ring => TestGame.Run(
            async game =>
            {
                using var client = await TestClient.StartAsync(game, new RingDevice());
                using var stage = new BattleStage();
                GlobalSettings.S.PrepareMappingData();
                var here = new Ring();
                for (int i = ring; i < count; i += rings)
                    results[i] = fight(here, here.luck);
            },
            seed + ring));
        return results;
    }

    /// <param name="thoughtful">How often the player thinks; none for one who never uses an ultimate ability.</param>
    /// <param name="strategy">How the enemy uses them; as in most battles without one.</param>
    public BattleOutcome Fight(BattleCreatureDesc[] players, BattleCreatureDesc[] enemies, double? thoughtful, AbilityUsageStrategy? strategy = null)
    {
        // The player has hatched a pet as soon as he could.
        int level = enemies.Max(static x => x.Level);
        var pets = StaticData.S.Pets.Keys;
        long? mine = level >= StaticData.S.Settings.MinLevelForIncubation ? pets.ElementAt(luck.Next(pets.Count())) : null;
        using var battle = new UnseenBattle(
            players, enemies, strategy ?? BattleBalancer.GetHardStrategy(), mine, BattleBalancer.DrawPet(level, luck));
        var hand = thoughtful is { } share ? new BattleHand(luck, share) : null;
        while (battle.Fight.Model.Winner == null && battle.Seconds < LongestSeconds)
        {
            battle.Step();
            hand?.Play(battle.Fight, battle.Seconds);
        }

        return new BattleOutcome(battle.Fight.Model.Winner, battle.Seconds);
    }
}
