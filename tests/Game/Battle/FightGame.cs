/*
 * Runs a test body inside a started game and server, on species reduced to the same plain numbers.
 * A test hands its body to Run, gives the species an ability with Teach, builds both teams with
 * Begin, then lets time pass with Seconds or brings effects about with Apply. Teach changes the
 * shared static data, so the tests call it before Begin. Fight, Mine and Theirs go through Battle
 * and work only after Begin.
 */
using BattleBed;
using OrvikClient.Battle;
using OrvikClient.Data;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace GameTests.Battle;

/// <summary>A battle without pictures, whose creatures can be taught anything. Nobody's damage strays or is critical.</summary>
internal sealed class FightGame : IDisposable
{
    private const float Tolerance = 2 * UnseenBattle.FrameSeconds;

    private readonly BattleStage stage = new();

    private FightGame(RecordingLogger log)
    {
        Log = log;
        (BattleStage.Rules.damageRandomK, BattleStage.Rules.startCooldownSec) = (0, 0);
        // Without armour, resistance, critical hits or random spread, an attack with DamageMult 1
        // takes exactly 100 of 1000 health, and the tests count on these numbers.
        foreach (var species in StaticData.S.Creatures.Values)
        {
            (species.BasicAbility, species.AdditionalAbility) = (null, null);
            (species.Armor, species.Resist, species.Critical) = ([0], [0], [0]);
            (species.Health, species.Damage) = ([1000], [100]);
        }
    }

    public RecordingLogger Log { get; }

    public UnseenBattle Battle { get; private set; } = null!;

    public Fight Fight => Battle.Fight;

    public BattleCreature Mine => Fight.Model.LocalPlayer.Creatures[0];

    public BattleCreature Theirs => Fight.Model.EnemyPlayer.Creatures[0];

    public static void Run(Action<FightGame> play) => TestGame.Run(game =>
    {
        using var server = TestServer.Start(game);
        using var fight = new FightGame(game.Log);
        play(fight);
        // Battle is still null if the test never called Begin. It has to go before the stage and
        // the server, which the usings dispose of afterwards.
        fight.Battle?.Dispose();
    });

    /// <summary>All species know only one ability, which is aimed at anybody and costs nothing.</summary>
    public static CreatureAbilityData Teach(params AbilityEffectData[] effects)
    {
        var ability = new CreatureAbilityData { Targets = BattleRoleTargetType.Random, TargetSide = BattleSideType.Enemy, BaseLevel = 1, Effects = effects };
        foreach (var species in StaticData.S.Creatures.Values)
            species.UltimateAbility = ability;
        return ability;
    }

    /// <summary>Species against species; enemies never strike by themselves.</summary>
    public void Begin(long[] mine, long[] theirs) =>
        Battle = new UnseenBattle(Team(mine), Team(theirs), new AbilityUsageStrategy { cooldownSec = new RangeF(1000, 1000) });

    /// <summary>Brings the ability's effects at once.</summary>
    public void Apply(BattleCreature owner, BattleCreature target)
    {
        var ability = owner.UltimateAbility!;
        ability.Apply(new BattleTaskCtx(Fight.TaskManager, ability, owner, [new([target], 0)], target.Node.Position), [target], atStart: false);
    }

    public void Seconds(float seconds)
    {
        // Tolerance / 4 is half a frame, so a wait of ten frames ends at 9.5 and rounding in the
        // sum can't add an eleventh step.
        for (float end = Battle.Seconds + seconds - Tolerance / 4; Battle.Seconds < end;)
            Battle.Step();
    }

    public void Dispose() => stage.Dispose();

    private static BattleCreatureDesc[] Team(long[] species) => [.. species.Select(
        x => new BattleCreatureDesc { DataRef = x, Level = 1, CurrentBattlePower = 1000, AbilityLevel = [1, 1, 1] })];
}
