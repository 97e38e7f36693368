using BattleBed;
using GameTests.App;
using OrvikClient.App;
using OrvikClient.Battle;
using OrvikClient.Logic;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace GameTests.Battle;

/// <summary>A player who goes from the map into battles.</summary>
internal sealed class BattleGame : IDisposable
{
    private const int Level = 5;

    private readonly StartedGame started;

    /// <param name="game">The running test.</param>
    /// <param name="folder">The player's files; new ones when missing.</param>
    public BattleGame(TestGame game, string? folder = null)
    {
        started = StartedGame.OnMap(game, folder);
        TutorialHintType.HintsInBattle.MakeCompleted();
        TutorialHintType.AbilityTargetInBattle.MakeCompleted();
    }

    public static BattleManager Battle => BattleManager.S;

    public TestStage Stage => started.Stage;

    /// <param name="type">The kind of battle.</param>
    /// <param name="species">Of both teams, by their numbers; three any when there are none.</param>
    public void Begin(BattleType type, params long[] species)
    {
        var switching = GoTo(type, species);
        Stage.Until(() => switching.IsCompleted);
        switching.GetAwaiter().GetResult();
    }

    /// <summary>The same for who doesn't wait until the battle is there.</summary>
    public static Task GoTo(BattleType type, params long[] species)
    {
        long[] chosen = species.Length > 0 ? species : [1, 2, 3];
        if (type == BattleType.Amulet)
            ServerProfile.S.ChangeResource(ResourceType.Amulet, 1);
        return StateManager.S.SwitchToBattleAsync(SampleBattles.Make(type, MakeTeam(chosen), MakeTeam(chosen)));
    }

    public void WaitFor(BattleManager.StepType step) => Stage.Until(() => Battle.CurrentStep == step);

    /// <summary>Begins a battle and waits until the first of the player's creatures can aim its ultimate ability, which it does then.</summary>
    public BattleCreature BeginAim()
    {
        Begin(BattleType.Arena);
        WaitFor(BattleManager.StepType.Battle);
        var mine = Battle.Model.LocalPlayer.Creatures[0];
        Stage.Until(() => mine.CanUseUltimateAbility || Battle.IsDecided);
        Assert.False(Battle.IsDecided);
        Assert.True(UltimateTarget.S.BeginTarget(mine, static () => { }));
        Stage.Frames(2);
        Assert.True(Battle.TaskManager.DefaultUpdater.IsPaused);
        return mine;
    }

    public void Click(string name) => started.Click(name);

    /// <summary>Closes the window that tells of the battle, and waits for the map.</summary>
    /// <returns>Which window it was; none when the map came at once.</returns>
    public string? ReturnToMap()
    {
        string? seen = null;
        Stage.Until(() =>
        {
            if (WindowManager.S.GetTopWindow<BattleResultWindow>() is { } window && seen == null)
            {
                seen = window.GetType().Name;
                if (window is GladiatorArenaBattleLoseWindow lost)
                    lost.OnForfeitGladiatorArenaRewardClick();
                else
                    window.OnCloseClick();
            }

            return StateManager.S.State == GameState.GlobalMap && !StateManager.IsSwitchingState;
        });
        return seen;
    }

    public void Dispose() => started.Dispose();

    private static BattleCreatureDesc[] MakeTeam(long[] species) => [.. species.Select(static x => SampleBattles.MakeCreature(StaticData.S.Creatures[x], Level))];
}
