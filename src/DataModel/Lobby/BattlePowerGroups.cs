namespace RuvAzor.Data;

/// <summary>The lobby sorts players into groups by battle power; the groups grow wider the stronger the players.</summary>
public static class BattlePowerGroups
{
    public static List<int> DefaultMinValues => [5000, 10000, 14000];

    public static List<int> DefaultSteps => [1000, 2000, 3000];

    /// <summary>
    /// The group of a battle power. <paramref name="steps"/> are the widths of the groups between one value of
    /// <paramref name="minValues"/> and the next. Lists that lead nowhere give way to the defaults.
    /// </summary>
    public static int Find(int battlePower, List<int> minValues, List<int> steps) =>
        Ranges(minValues, steps).TakeWhile(x => battlePower >= x.To).Count();

    /// <summary>The battle powers of a group, up to but without the second.</summary>
    public static (long From, long To) RangeOf(int group, List<int> minValues, List<int> steps) => Ranges(minValues, steps).ElementAt(group);

    private static IEnumerable<(long From, long To)> Ranges(List<int> minValues, List<int> steps)
    {
        if (minValues.Count == 0 || steps.Count == 0 || steps.Exists(x => x < 1))
            (minValues, steps) = (DefaultMinValues, DefaultSteps);
        int segment = 0;
        long from = minValues[0];
        while (true)
        {
            long to = from + steps[Math.Min(segment, steps.Count - 1)];
            yield return (from, to);
            if (segment + 1 < minValues.Count && to >= minValues[segment + 1])
                segment++;
            from = to;
        }
    }
}
