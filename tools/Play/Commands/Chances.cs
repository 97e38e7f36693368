using OrvikClient.Catching;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace Play.Commands;

internal sealed class Chances : IPlayCommand
{
    /// <summary>Longer than any catch.</summary>
    private const float Patience = 90;

    public string Usage => "chances TIMES";

    public string Help => "has an ordinary player catch each species so many times, without bombs, and prints how many he got";

    public Action<PlayedGame> Read(Words words)
    {
        int times = Math.Max(1, words.Whole("TIMES"));
        return game =>
        {
            game.WaitForGame();
            Console.WriteLine($"Level {ClientProfile.S.Progress.Level}");
            foreach (var species in StaticData.S.Creatures.Values.OrderBy(x => x.Rarity).ThenBy(x => x.DataId))
                Console.WriteLine(Try(game, species, times));
            game.End();
        };
    }

    private static string Try(PlayedGame game, CreatureData species, int times)
    {
        int caught = 0;
        float left = 0, life = 0;
        for (int i = 0; i < times; i++)
        {
            TrialCatch.Begin(game, species);
            new Hand(game).Play(Patience);
            var catching = CatchManager.S;
            bool isCaught = catching.CurrentStep == CatchManager.StepType.Win;
            caught += isCaught ? 1 : 0;
            left += catching.CatchTimer / catching.CatchTotalTime;
            life += (float)catching.HpValue / catching.HpMaxValue;
        }

        return FormattableString.Invariant(
            $"{species.Rarity,-10} {species.LocName,-12} {100.0 * caught / times,4:f0} %, time left {100 * left / times,3:f0} %, life left {100 * life / times,3:f0} %");
    }
}
