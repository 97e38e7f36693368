/*
 * Checks the rules of a battle by playing it frame by frame: damage over time, stuns, taunts, the
 * choice of targets, the pause during an ultimate ability, the winner and the enemies' strategy.
 * Nearly all tests run in a FightGame, where they teach one ability, begin with chosen species,
 * act through Ultimates, TaskManager or AddBuff, step the time and read health, buffs or targets.
 * The test of equal luck builds its own battle, because FightGame takes the chance out of fights.
 * Targets asks the first creature's ability whom it would choose.
 */
using BattleBed;
using OrvikClient.Battle;
using OrvikClient.Data;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Data.Items;
using RuvAzor.Host;

namespace GameTests.Battle;

public class FightTests
{
    private const long Nimbram = 1;
    private const long Clampet = 2;
    private const long Dandelop = 3;
    private const long Flintwhisk = 4;
    /// <summary>
    /// Must stay an id that the static data doesn't have, as a test expects it to be reported and
    /// left out.
    /// </summary>
    private const long Unknown = 99;

    [Theory]
    [InlineData(false, new[] { 1f, 2, 3, 4 })]
    [InlineData(true, new[] { 0, 0.75f, 1.5f, 2.25f })]
    public void Damage_over_time_comes_in_equal_parts(bool isInstant, float[] expected) => FightGame.Run(game =>
    {
        // One hit of 100 is split over 4 ticks of 25. Instant ticks begin at once and come every 3
        // / 4 = 0.75 seconds; the others come a second apart, from 1 to 4.
        FightGame.Teach(new DOTEffectData { DamageType = DamageType.Physical, DamageMult = 1, NumTicks = 4, InstantDamage = isInstant, EffectTime = [3] });
        game.Begin([Nimbram], [Nimbram]);
        game.Apply(game.Mine, game.Theirs);
        game.Seconds(0.5f);
        // The second application comes while the first is still running. Only four ticks may
        // follow, so it has to replace the first: a leftover tick would spoil both the count and
        // the times.
        game.Apply(game.Mine, game.Theirs);
        float start = game.Battle.Seconds;
        int health = game.Theirs.CurrentHp;
        var ticks = new List<float>();
        while (game.Battle.Seconds < start + 10)
        {
            game.Battle.Step();
            if (game.Theirs.CurrentHp == health)
                continue;
            Assert.Equal(health - 25, game.Theirs.CurrentHp);
            health = game.Theirs.CurrentHp;
            ticks.Add(game.Battle.Seconds - start);
        }

        Assert.Equal(expected.Length, ticks.Count);
        // Ticks are seen only at the end of a step, so their times are compared with some slack.
        Assert.All(expected.Zip(ticks), x => Assert.Equal(x.First, x.Second, 0.11f));
        Assert.Empty(game.Theirs.Buffs);
    });

    [Theory]
    [InlineData(0, 75)]
    [InlineData(-199, 50)]
    [InlineData(-300, 35)]
    [InlineData(-500, 15)]
    public void The_weaker_one_stuns_less_often(int advantage, float percent)
    {
        // Only the first power changes: with -300 it is 700 against 1000, and the chance falls
        // from 75 to 35.
        Assert.Equal(percent, BattleAbilityLogic.GetStunProbability(BattleSide.LocalPlayer, BattleSide.Enemy, 1000 + advantage, 1000));
        // Within one side the powers don't matter, and the stun is certain.
        Assert.Equal(100, BattleAbilityLogic.GetStunProbability(BattleSide.Enemy, BattleSide.Enemy, 1000 + advantage, 1000));
    }

    /// <summary>Seconds after the beginning of the attack: it still gathers strength, its projectile flies, it has landed.</summary>
    [Theory]
    [InlineData(0.3f, false)]
    [InlineData(1.35f, false)]
    [InlineData(3, true)]
    public void Nothing_of_a_stunned_attacker_lands_any_more(float stunnedAfter, bool isHit) => FightGame.Run(game =>
    {
        FightGame.Teach(new AttackEffectData { DamageMult = 1 });
        game.Begin([Dandelop], [Nimbram]);
        // The row with 1.35 seconds means something only if the attack sends a projectile that can
        // be caught in flight.
        Assert.True(game.Mine.UltimateAbility!.HasProjectile);
        Assert.True(game.Fight.Ultimates.BeginAim(game.Mine));
        Assert.True(game.Fight.Ultimates.Strike([game.Theirs], game.Theirs.Node.Position));
        game.Seconds(stunnedAfter);
        game.Mine.AddBuff(game.Mine.UltimateAbility!, new StunEffectData(), EffectType.Stun, 0, 1);
        // The last row shows that an undisturbed attack has landed after 3 seconds, so this wait
        // is long enough to notice a hit that should not have come.
        game.Seconds(3);

        Assert.Equal(isHit, game.Theirs.CurrentHp < game.Theirs.MaxHp);
        // A stun that cuts the ultimate ability short must not leave the fight paused or the
        // attacker enlarged.
        Assert.False(game.Fight.TaskManager.IsGameplayPaused);
        Assert.Equal(1, game.Mine.Node.LocalScale.X, 0.01f);
    });

    [Fact]
    public void A_stun_right_after_an_ultimate_ability_leaves_the_creature_its_size() => FightGame.Run(game =>
    {
        FightGame.Teach(new AttackEffectData { DamageMult = 1 });
        game.Begin([Nimbram], [Nimbram]);
        var (mine, tasks) = (game.Mine, game.Fight.TaskManager);
        Assert.True(game.Fight.Ultimates.BeginAim(mine));
        Assert.True(game.Fight.Ultimates.StrikeAlone());
        // Stops at the very frame in which the ultimate ability's task ends, when the creature has
        // not yet shrunk back.
        while (tasks.LastActiveTask != null)
            game.Battle.Step();
        // Without this the test could pass for nothing, as a creature already back at its size has
        // nothing to lose by the stun.
        Assert.True(mine.Node.LocalScale.X > 1);
        // An ordinary attack starts while the creature is still large, and the stun breaks it off
        // at once. The size must come back to 1 nevertheless.
        tasks.PlayAttack(mine.UltimateAbility!, mine, [new([game.Theirs], 0)], game.Theirs.Node.Position);
        mine.AddBuff(mine.UltimateAbility!, new StunEffectData(), EffectType.Stun, 0, 1);
        game.Seconds(2);
        Assert.Equal(1, mine.Node.LocalScale.X, 0.01f);
    });

    [Fact]
    public void An_enemys_series_of_hits_waits_while_the_player_aims() => FightGame.Run(game =>
    {
        const float pause = 1;
        FightGame.Teach(new AttackEffectData { DamageMult = 1 });
        game.Begin([Nimbram], [Nimbram]);
        var (mine, theirs) = (game.Mine, game.Theirs);
        // Each delay counts from the hit before it, so the hits come at 0, 1 and 2 seconds.
        BattleTaskCtx.TargetSet[] hits = [new([mine], 0), new([mine], pause), new([mine], pause)];
        game.Fight.TaskManager.PlayAttack(theirs.UltimateAbility!, theirs, hits, mine.Node.Position);
        // Time is measured from the first hit, which leaves out however long the attack needs to
        // get going.
        while (mine.CurrentHp == mine.MaxHp)
            game.Battle.Step();
        int health = mine.CurrentHp;
        Assert.True(game.Fight.Ultimates.BeginAim(mine));
        // Five seconds are more than the two remaining hits need, so they would both land here if
        // aiming didn't hold them back.
        game.Seconds(5);
        game.Fight.Ultimates.EndAim();
        // Half a pause puts the checks midway between hits: after 0.5, 1.5 and 2.5 seconds of
        // running fight, with hits due at 1 and 2.
        game.Seconds(pause / 2);
        Assert.Equal(health, mine.CurrentHp);
        game.Seconds(pause);
        Assert.Equal(health - 100, mine.CurrentHp);
        game.Seconds(pause);
        Assert.Equal(health - 200, mine.CurrentHp);
    });

    [Fact]
    public void Whoever_taunts_draws_all_but_ultimate_abilities() => FightGame.Run(game =>
    {
        FightGame.Teach(new AttackEffectData());
        game.Begin([Nimbram], [Nimbram, Clampet, Dandelop]);
        var taunting = game.Fight.Model.EnemyPlayer.Creatures[1];
        taunting.AddBuff(taunting.UltimateAbility!, new TauntEffectData(), EffectType.Taunt, 0, 100);

        // The same ability is asked twice and only the flag differs: as an ordinary one it must
        // take the taunting creature, as an ultimate one it may still reach all three.
        Assert.Equal([taunting], Targets(game, fromUltimate: false));
        Assert.Equal(3, Targets(game, fromUltimate: true).Count);
    });

    /// <summary>The enemies' places are those of the arenas: right in front of the only creature, or across the field.</summary>
    [Theory]
    [InlineData(BattleRoleTargetType.Melee, BattleTargetsRangeType.Near, Nimbram, Clampet)]
    [InlineData(BattleRoleTargetType.Melee, BattleTargetsRangeType.Far, Clampet, Nimbram)]
    [InlineData(BattleRoleTargetType.Ranged, BattleTargetsRangeType.Near, Dandelop, Flintwhisk)]
    [InlineData(BattleRoleTargetType.Ranged, BattleTargetsRangeType.Far, Flintwhisk, Dandelop)]
    public void Some_abilities_look_for_the_nearest_or_farthest_of_a_role(
        BattleRoleTargetType role, BattleTargetsRangeType range, long first, long second) => FightGame.Run(game =>
    {
        // Every species shares this one object, so changing it before Begin sets the role and
        // range for the whole battle.
        var ability = FightGame.Teach(new AttackEffectData());
        (ability.Targets, ability.TargetsRange) = (role, range);
        game.Begin([Nimbram], [Nimbram, Clampet, Dandelop, Flintwhisk]);
        var (ultimates, enemies) = (game.Fight.Ultimates, game.Fight.Model.EnemyPlayer.Creatures);
        BattleCreature best = Find(first), next = Find(second);
        // These two have the other role. In the first row they are Dandelop and Flintwhisk, while
        // Nimbram and Clampet are the melee fighters.
        var others = enemies.Except([best, next]).ToList();

        // The player can aim at them only, wherever he points.
        Assert.True(ultimates.BeginAim(game.Mine));
        // The order counts too: the one that suits the range best comes first.
        Assert.Equal([best, next], ultimates.Candidates);
        Assert.All(others, x => Assert.False(x.IsHighlited));
        // Points straight at a creature of the wrong role, and the aim must still settle on one of
        // the candidates.
        Assert.DoesNotContain(new UltimateAim(game.Mine, ultimates.Candidates).Choose(others[0].Place!.Node.Position).Single(), others);
        ultimates.EndAim();

        Assert.Equal([best], Targets(game, fromUltimate: false));
        // A taunt outweighs both role and range, so even a creature of the wrong role draws the
        // ability.
        others[0].AddBuff(others[0].UltimateAbility!, new TauntEffectData(), EffectType.Taunt, 0, 100);
        Assert.Equal([others[0]], Targets(game, fromUltimate: false));
        // With the taunting creature dead the role counts again, and with the best one dead too,
        // the second takes its place.
        others[0].InstantKill();
        best.InstantKill();
        Assert.Equal([next], Targets(game, fromUltimate: false));
        next.InstantKill();
        // Nobody of the wanted role is left, so the ability falls back on the last living enemy
        // instead of finding no target.
        Assert.Equal([others[1]], Targets(game, fromUltimate: false));

        BattleCreature Find(long species) => enemies.Single(x => x.Data.DataId == species);
    });

    [Fact]
    public void A_heal_goes_to_the_one_who_misses_most() => FightGame.Run(game =>
    {
        FightGame.Teach(new HealEffectData()).TargetSide = BattleSideType.Ally;
        game.Begin([Nimbram, Clampet, Dandelop], [Nimbram]);
        var team = game.Fight.Model.LocalPlayer.Creatures;
        // While nobody is hurt, the heal goes to its owner.
        Assert.Equal([game.Mine], Targets(game, fromUltimate: false));
        // Without armour or critical hits the losses are exactly 100 and 200 of the same full
        // health, so only the third creature can be the right answer.
        team[1].ApplyDamage(null, DamageType.Physical, 100, ignoreArmor: true, critChance: 0);
        team[2].ApplyDamage(null, DamageType.Physical, 200, ignoreArmor: true, critChance: 0);
        Assert.Equal([team[2]], Targets(game, fromUltimate: false));
    });

    [Fact]
    public void The_fight_stands_still_while_the_player_aims_and_strikes() => FightGame.Run(game =>
    {
        FightGame.Teach(new AttackEffectData { DamageMult = 1 });
        game.Begin([Dandelop, Nimbram], [Nimbram, Clampet]);
        var (aiming, other) = (game.Mine, game.Fight.Model.LocalPlayer.Creatures[1]);
        // The taunt serves as a clock here: its remaining time shows whether the fight goes on.
        other.AddBuff(other.UltimateAbility!, new TauntEffectData(), EffectType.Taunt, 0, 5);
        game.Seconds(1);
        float left = other.Buffs[0].RemainTimeSec;
        Assert.True(game.Fight.Ultimates.BeginAim(aiming));
        // Longer than the taunt could last, so it would be gone if time passed while aiming.
        game.Seconds(9);
        Assert.Equal(left, other.Buffs[0].RemainTimeSec);
        Assert.True(game.Fight.Ultimates.StrikeAlone());
        game.Seconds(0.5f);
        Assert.Equal(left, other.Buffs[0].RemainTimeSec);
        Assert.Equal(2, game.Fight.Model.AllCreatures.Count(x => x.IsHighlited));

        game.Seconds(4);
        // About 4 seconds of the taunt were left and part of this wait may still belong to the
        // strike, so it may have either run out or grown shorter.
        Assert.True(other.Buffs.Count == 0 || other.Buffs[0].RemainTimeSec < left);
        Assert.DoesNotContain(game.Fight.Model.AllCreatures, x => x.IsHighlited);
        // StrikeAlone picks the target itself, so the loss is summed over both enemies: one hit of
        // 100 and no more.
        Assert.Equal(100, game.Fight.Model.EnemyPlayer.Creatures.Sum(x => x.MaxHp - x.CurrentHp));
    });

    [Fact]
    public void The_same_luck_fights_the_same_battle()
    {
        Assert.Equal(Record(1), Record(1));
        // Guards the line above, which would also hold if the seed had no influence at all.
        Assert.NotEqual(Record(1), Record(2));

        // Plays a whole battle in a game of its own. The seed goes both to the game and to the
        // hand that plays for the user, since either would otherwise make the course differ.
        static List<string> Record(int seed)
        {
            var lines = new List<string>();
            TestGame.Run(
                game =>
                {
                    using var server = TestServer.Start(game);
                    using var stage = new BattleStage();
                    var team = StaticData.S.Creatures.Values.Take(3).Select(x => x.ToBattleDesc(5, 0, 5, 5, 5)).ToArray();
                    using var battle = new UnseenBattle(team, team, BattleBalancer.GetHardStrategy());
                    var hand = new BattleHand(new Random(seed), thoughtful: 0.5);
                    while (battle.Fight.Model.Winner == null)
                    {
                        battle.Step();
                        hand.Play(battle.Fight, battle.Seconds);
                        // Notes the state of all creatures after each step, so that two battles
                        // must agree in their whole course and not just in the winner.
                        lines.Add(string.Join(' ', battle.Fight.Model.AllCreatures));
                    }
                },
                seed);
            return lines;
        }
    }

    [Fact]
    public void When_the_last_ones_fall_together_the_player_has_won() => FightGame.Run(game =>
    {
        FightGame.Teach(new AttackEffectData());
        game.Begin([Nimbram], [Nimbram]);
        game.Mine.InstantKill();
        // No step lies between the two deaths: the enemy already counts as the winner, and the
        // second death still turns the result round.
        Assert.Equal(BattleSide.Enemy, game.Fight.Model.Winner);
        game.Theirs.InstantKill();
        Assert.Equal(BattleSide.LocalPlayer, game.Fight.Model.Winner);
    });

    [Fact]
    public void Whoever_nobody_knows_or_could_fight_with_is_left_out() => FightGame.Run(game =>
    {
        FightGame.Teach(new BuffEffectData());
        // A boss is not left out: Clampet is expected in both teams below, and only the unknown
        // species is missing.
        StaticData.S.Creatures[Clampet].BattleRole = BattleRole.Boss;
        game.Begin([Nimbram, Unknown, Clampet], [Dandelop, Nimbram, Clampet, Flintwhisk]);
        Assert.Equal([Nimbram, Clampet], game.Fight.Model.LocalPlayer.Creatures.Select(x => x.InstanceData.DataRef).Order());
        Assert.Equal(4, game.Fight.Model.EnemyPlayer.Creatures.Count);
        // A buff without an EffectType makes the ability unusable. The creatures fight on without
        // it, and each of the six has an error to its name.
        Assert.All(game.Fight.Model.AllCreatures, x => Assert.Null(x.UltimateAbility));
        game.Seconds(1);
        game.Log.ExpectError("Nobody knows species");
        foreach (var creature in game.Fight.Model.AllCreatures)
            game.Log.ExpectError("a Buff needs an EffectType");

        var known = new BattleCreatureDesc { DataRef = Nimbram };
        var unknown = new BattleCreatureDesc { DataRef = Unknown };
        // One known creature on each side is enough; a side with only unknown ones, or with none
        // at all, can't fight.
        Assert.True(BattleTeamPlacer.CanFight(new BattleDesc { PlayerCreatures = [unknown, known], EnemyCreatures = [known] }));
        Assert.False(BattleTeamPlacer.CanFight(new BattleDesc { PlayerCreatures = [known], EnemyCreatures = [unknown] }));
        Assert.False(BattleTeamPlacer.CanFight(new BattleDesc { PlayerCreatures = [known] }));
    });

    [Theory]
    [InlineData(5, 1, null)]
    [InlineData(6, 1, 70)]
    [InlineData(6, 0.5f, 40)]
    [InlineData(6, 0, 0)]
    public void Enemies_grow_bolder_with_the_players_successes(int battles, float won, int? expectedRow) => FightGame.Run(_ =>
    {
        BattleStage.Rules.usageTable = [.. new[] { 0, 40, 70 }.Select(x => new AbilityUsageStrategy { winRatingMin = x })];
        // No row equals null, so the case with only 5 battles falls through to firstBattles. With
        // 6 battles a share of 0.5 counts as 50, which reaches the row of 40 but not that of 70.
        var expected = BattleStage.Rules.usageTable.FirstOrDefault(x => x.winRatingMin == expectedRow) ?? BattleStage.Rules.firstBattles;
        Assert.Same(expected, BattleBalancer.CalculateAIStrategy(battles, won));
        Assert.Same(BattleStage.Rules.usageTable[0], BattleBalancer.GetHardStrategy());
    });

    /// <summary>
    /// Reads only the first set of targets, and keeps its order, which the comparisons rely on.
    /// </summary>
    private static List<BattleCreature> Targets(FightGame game, bool fromUltimate) =>
        [.. game.Mine.UltimateAbility!.CalculateAvailableTargets(isTakeAllFirstTargetSelection: fromUltimate, fromUltimate)![0].Targets];
}
