using RuvAzor.Data;
using RuvAzor.Host;

namespace Play.Commands;

internal sealed class Bombs : IPlayCommand
{
    public string Usage => "bombs TIMES";

    public string Help => "has an ordinary player throw so many bombs, at creatures of each rarity in turn, and prints how many met";

    public Action<PlayedGame> Read(Words words)
    {
        int times = Math.Max(1, words.Whole("TIMES"));
        return game =>
        {
            game.WaitForGame();
            var species = StaticData.S.Creatures.Values.OrderBy(x => x.DataId % 6).ToArray();
            var thrown = Enumerable.Range(0, times).Select(i => species[i % species.Length]).ToLookup(x => x.Rarity, x => Throw(game, x));
            foreach (var rarity in thrown.OrderBy(x => x.Key))
                Console.WriteLine($"{rarity.Key,-10} {rarity.Count(x => x)} of {rarity.Count()}");
            game.End();
        };
    }

    private static bool Throw(PlayedGame game, CreatureData species)
    {
        TrialCatch.Begin(game, species);
        return new Hand(game).ThrowBomb();
    }
}
