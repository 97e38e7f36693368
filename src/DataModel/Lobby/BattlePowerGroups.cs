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
    public static int Find(int battlePower, List<int> minValues, List<int> steps)
    {
        if (minValues.Count == 0 || steps.Count == 0 || steps.Exists(x => x < 1))
            return Find(battlePower, DefaultMinValues, DefaultSteps);
        int segment = 0;
        int group = 0;
        long end = (long)minValues[0] + steps[0];
        while (battlePower >= end)
        {
            group++;
            if (segment + 1 < minValues.Count && end >= minValues[segment + 1])
                segment++;
            end += steps[Math.Min(segment, steps.Count - 1)];
        }

        return group;
    }
}
