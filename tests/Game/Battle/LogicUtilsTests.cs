/*
 * Checks the arithmetic of LogicUtils on its own: values by level, damage, healing and critical
 * chance. Fighter supplies round numbers, so each expected result can be worked out by hand.
 */
using GameTests.App;
using OrvikClient.Battle;
using RuvAzor.Data;
using RuvAzor.Data.Items;

namespace GameTests.Battle;

public class LogicUtilsTests
{
    [Theory]
    [InlineData(0, 3)]
    [InlineData(1, 3)]
    [InlineData(2, 5)]
    [InlineData(9, 5)]
    public void Beyond_the_last_level_a_value_stays(int level, float value)
    {
        // Levels count from 1: level 2 takes the second value, 9 stays at the last and 0 at the
        // first.
        Assert.Equal(value, LogicUtils.GetValueByLevel(level, [3f, 5]));
        Assert.Equal(0, LogicUtils.GetValueByLevel<float>(level, null));
    }

    [Theory]
    [InlineData(null, 0.5f, 2, 200)]
    [InlineData(EffectType.MultDamage, 0.5f, 2, 300)]
    [InlineData(EffectType.AddDamage, 20, 0.5f, 60)]
    [InlineData(EffectType.AddDamage, 20, 0, 1)]
    public void An_attack_does_its_creatures_damage(EffectType? type, float value, float multiplier, float damage) =>
        Assert.Equal(damage, LogicUtils.CalculateDamage(new Fighter(), new AttackEffectData { EffectType = type, EffectValues = [value], DamageMult = multiplier }, 1));

    [Fact]
    public void Pets_count_by_the_health_of_their_target()
    {
        // The value is a percentage of the target's health: 10 % of 2000 is 200, and 7.5 % is 150.
        Assert.Equal(200, LogicUtils.CalculatePetDamage(new AttackEffectData { EffectValues = [10], DamageMult = 1 }, 1, 2000));
        Assert.Equal(150, LogicUtils.CalculatePetHeal(new HealEffectData { EffectValues = [7.5f] }, 1, 2000));
        Assert.Equal(1, LogicUtils.CalculateHeal(new Fighter(), new HealEffectData { EffectValues = [7.5f] }, 1));
    }

    [Fact]
    public void A_critical_hit_is_never_certain() => TestGame.Run(game =>
    {
        using var started = StartedGame.OnMap(game);
        // The results fit c / (c + 100), which stays below 1: c is 100, then 100 * (1 + 2) = 300,
        // then 100 + 50 = 150.
        Assert.Equal(0.5f, Chance(null, 7));
        Assert.Equal(0.75f, Chance(EffectType.MultCrit, 2));
        Assert.Equal(0.6f, Chance(EffectType.AddCrit, 50), 0.0001f);

        static float Chance(EffectType? type, float value) =>
            LogicUtils.CalculateCriticalChance(new Fighter(), new AttackEffectData { EffectType = type, EffectValues = [value] }, 1);
    });

    private sealed class Fighter : ILogicCreature
    {
        public float BaseDamage => 100;

        public int Armor => 0;

        public int Resist => 0;

        public float Critical => 100;
    }
}
