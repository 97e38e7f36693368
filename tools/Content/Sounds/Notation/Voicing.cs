namespace ContentTool.Sounds;

/// <summary>Places the tones of a chord in a range, so that every voice moves as little as it can and none rub against each other.</summary>
internal sealed class Voicing(int voices, int low, int high)
{
    private const int MiddleC = 60, LowF = 53;

    /// <summary>The keys for a chord after those that sounded before it, from low to high.</summary>
    public int[] Find(Chord chord, int[]? before)
    {
        int[] keys = [.. Enumerable.Range(low, high - low + 1).Where(x => chord.Tones.Contains(x % 12))];
        if (keys.Length < voices)
            throw new InvalidDataException($"no room for {voices} voices between {low} and {high}");
        int[] best = [], tried = new int[voices];
        double least = double.MaxValue;
        Try(0, 0);
        return best;

        void Try(int voice, int from)
        {
            if (voice == voices)
            {
                double cost = Cost(tried, chord, before);
                if (cost < least)
                    (least, best) = (cost, [.. tried]);
                return;
            }

            for (int i = from; i <= keys.Length - (voices - voice); i++)
            {
                tried[voice] = keys[i];
                Try(voice + 1, i + 1);
            }
        }
    }

    private double Cost(int[] keys, Chord chord, int[]? before)
    {
        double cost = 0;
        for (int i = 0; i < keys.Length; i++)
        {
            // The first chord lies evenly around the middle of the range.
            cost += Math.Abs(keys[i] - (before?[i] ?? low + (high - low) * (i + .5) / voices));
            for (int j = i + 1; j < keys.Length; j++)
            {
                int apart = keys[j] - keys[i];
                cost += apart switch
                {
                    1 => 60,
                    13 => 30,
                    2 when keys[i] < MiddleC => 8,
                    3 or 4 when keys[i] < LowF => 5,
                    _ => 0,
                };
                if (j == i + 1)
                    cost += Math.Max(0, apart - 9);
            }
        }

        return cost + 40 * chord.Tones.Count(x => !keys.Any(key => key % 12 == x));
    }
}
