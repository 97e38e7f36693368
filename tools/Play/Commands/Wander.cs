namespace Play.Commands;

internal sealed class Wander : IPlayCommand
{
    private const float LongestPause = 2;

    public string Usage => "wander SEED SECONDS";

    public string Help => "presses, taps and pulls at whatever is there, as an impatient player; the same seed does the same";

    public Action<PlayedGame> Read(Words words)
    {
        int seed = words.Whole("SEED");
        float seconds = words.Amount("SECONDS");
        return game => new Player(game, new Random(seed)).Play(seconds);
    }

    private sealed class Player(PlayedGame game, Random luck)
    {
        private readonly Dictionary<string, int> presses = [];

        private Vector2 AnyPlace => new Vector2(luck.NextSingle(), luck.NextSingle()) * game.Engine.Screen.Size;

        public void Play(float seconds)
        {
            float end = game.Engine.Frame.UnscaledTime + seconds;
            while (game.Engine.Frame.UnscaledTime < end)
            {
                Act();
                game.Pass(luck.Next(3) * luck.NextSingle() * LongestPause / 2);
            }
        }

        private void Act()
        {
            switch (luck.Next(10))
            {
                case 0:
                    game.Press(Key.Escape, 0);
                    break;
                case 1:
                    game.Drag(AnyPlace, AnyPlace, luck.NextSingle());
                    break;
                case 2 or 3:
                    game.Tap(AnyPlace);
                    break;
                default:
                    game.Tap(ChoosePressable() ?? AnyPlace);
                    break;
            }
        }

        /// <summary>Rather something that was seldom pressed.</summary>
        private Vector2? ChoosePressable()
        {
            var seen = Sight.Pressable(game.Engine).ToArray();
            if (seen.Length == 0)
                return null;
            var (chosen, place) = seen.MinBy(x => (presses.GetValueOrDefault(x.Object.FullPath) + 1) * luck.NextSingle());
            presses[chosen.FullPath] = presses.GetValueOrDefault(chosen.FullPath) + 1;
            return place;
        }
    }
}
