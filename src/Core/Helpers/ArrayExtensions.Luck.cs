namespace LibCore;

/// <summary>Picks and shuffles; every element has the same chance.</summary>
public static partial class ArrayExtensions
{
    /// <summary>-1, without a draw, for an empty list.</summary>
    public static int RandomIndex<T>(this IList<T>? obj, Random rand) => obj.IsEmpty() ? -1 : rand.Next(obj.Count);

    public static T? RandomItem<T>(this IList<T>? obj, Random rand) => obj.IsEmpty() ? default : obj[rand.Next(obj.Count)];

    public static void Shuffle<T>(this IList<T> source, Random random) => source.PartialShuffle(source.Count, random);

    /// <summary>Fills the first <paramref name="count"/> places with a random selection from the whole list.</summary>
    public static void PartialShuffle<T>(this IList<T> source, int count, Random random)
    {
        for (int i = 0; i < Math.Min(count, source.Count); i++)
            source.Swap(i, i + random.Next(source.Count - i));
    }
}
