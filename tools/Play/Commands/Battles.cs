using BattleBed;
using OrvikClient.App;
using OrvikClient.Battle;
using OrvikClient.Logic;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;
using TestBed;

namespace Play.Commands;

internal sealed class Battles : IPlayCommand
{
    private const int TeamSize = 3;

    /// <summary>Nobody fights longer.</summary>
    private const float Patience = 180;

    /// <summary>Of decisions that an ordinary player thinks about.</summary>
    private const double Thoughtful = 0.5;

    /// <summary>So many standard deviations may be luck.</summary>
    private const double LargestLuck = 3;

    public string Usage => "battles TIMES";

    public string Help => "has an ordinary player fight so many battles, then the same without pictures, and fails when these don't end alike";

    public Action<PlayedGame> Read(Words words)
    {
        int times = Math.Max(1, words.Whole("TIMES"));
        return game =>
        {
            game.WaitForGame();
            var luck = new Random(game.Engine.Luck.Next());
            Match[] matches = [.. Enumerable.Range(0, times).Select(_ => Draw(luck))];
            var seen = Array.ConvertAll(matches, x => Fight(game, x));
            var unseen = FightUnseen(matches, luck.Next());
            Print("with pictures", seen);
            Print("without", unseen);
            int difference = Math.Abs(seen.Count(x => x.IsWon) - unseen.Count(x => x.IsWon));
            if (difference > LargestLuck * Math.Sqrt(times / 2.0))
                throw new ScriptException($"{difference} of {times} battles end differently without pictures");
        };
    }

    private static Match Draw(Random luck)
    {
        var all = StaticData.S.Creatures.Values.ToArray();
        luck.Shuffle(all);
        long[] species = [.. all.Take(2 * TeamSize).Select(x => x.DataId)];
        return new Match(species[..TeamSize], species[TeamSize..], ClientProfile.S.Progress.Level);
    }

    private static Outcome Fight(PlayedGame game, Match match)
    {
        game.Finish(StateManager.S.SwitchToBattleAsync(SampleBattles.Make(BattleType.BossBattle, match.Mine, match.Theirs)));
        var battle = BattleManager.S;
        game.Until(() => battle.CurrentStep == BattleManager.StepType.Battle, Patience);
        float start = game.Engine.Frame.Time;
        new FightHand(game).Play(Patience);
        var outcome = new Outcome(battle.CurrentStep == BattleManager.StepType.Win, game.Engine.Frame.Time - start);
        bool isBack = game.Until(
            static () =>
            {
                WindowManager.S.GetTopWindow<BattleResultWindow>()?.OnCloseClick();
                return StateManager.S.State == GameState.GlobalMap && !StateManager.IsSwitchingState;
            },
            Patience);
        return isBack ? outcome : throw new ScriptException("the battle doesn't lead back to the map");
    }

    /// <summary>In a game of its own, beside the one that is played.</summary>
    private static Outcome[] FightUnseen(Match[] matches, int seed)
    {
        Outcome[] outcomes = [];
        var aside = new Thread(() => TestClient.Run(
            _ =>
            {
                using var stage = new BattleStage();
                outcomes = Array.ConvertAll(matches, x => FightUnseen(x, new Random(seed)));
            },
            seed));
        aside.Start();
        aside.Join();
        return outcomes;
    }

    private static Outcome FightUnseen(Match match, Random luck)
    {
        using var battle = new UnseenBattle(match.Mine, match.Theirs, BattleBalancer.GetHardStrategy());
        var hand = new BattleHand(luck, Thoughtful);
        while (battle.Fight.Model.Winner == null && battle.Seconds < Patience)
        {
            battle.Step();
            hand.Play(battle.Fight, battle.Seconds);
        }

        return new Outcome(battle.Fight.Model.Winner == BattleSide.LocalPlayer, battle.Seconds);
    }

    private static void Print(string how, Outcome[] outcomes) => Console.WriteLine(
        FormattableString.Invariant($"{how,-13} {outcomes.Count(x => x.IsWon)} of {outcomes.Length} won, {outcomes.Average(x => x.Seconds):0} s on average"));

    /// <summary>Whoever fights in it gets new creatures, as these keep what happened to them.</summary>
    private sealed record Match(long[] MySpecies, long[] TheirSpecies, int Level)
    {
        public BattleCreatureDesc[] Mine => Make(MySpecies);

        public BattleCreatureDesc[] Theirs => Make(TheirSpecies);

        private BattleCreatureDesc[] Make(long[] species) => Array.ConvertAll(species, x => SampleBattles.MakeCreature(StaticData.S.Creatures[x], Level));
    }

    private sealed record Outcome(bool IsWon, float Seconds);
}
