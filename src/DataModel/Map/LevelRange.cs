namespace RuvAzor.Data;

/// <summary>The player levels that see something on the map; the zero range stands for all levels.</summary>
internal static class LevelRange
{
    /// <summary>None without authored levels.</summary>
    public static Range? Parse(int[]? levels) => levels switch
    {
        null or [] => null,
        [int min, int max] => new Range(min, max),
        _ => throw new FormatException("Levels: [<minLevel>, <maxLevel>] expected"),
    };

    public static bool IsOpenTo(this Range levels, int playerLevel) => levels.IsZero || levels.IsInRange(playerLevel);
}
