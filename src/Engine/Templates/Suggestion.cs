namespace SceneEngine;

/// <summary>The nearest right name for a wrong one.</summary>
public static class Suggestion
{
    /// <summary>"; did you mean 'x'?", or nothing when no name is near.</summary>
    public static string For(string wrong, IEnumerable<string> names)
    {
        string? best = names.Where(x => x != wrong).MinBy(x => (Distance(wrong, x), x));
        return best != null && Distance(wrong, best) <= Math.Max(2, wrong.Length / 3) ? $"; did you mean '{best}'?" : "";
    }

    /// <summary>How many letters must be changed, added or removed.</summary>
    private static int Distance(string a, string b)
    {
        int[] row = [.. Enumerable.Range(0, b.Length + 1)];
        for (int i = 1; i <= a.Length; i++)
        {
            int corner = row[0];
            row[0] = i;
            for (int k = 1; k <= b.Length; k++)
            {
                int change = corner + (char.ToLowerInvariant(a[i - 1]) == char.ToLowerInvariant(b[k - 1]) ? 0 : 1);
                corner = row[k];
                row[k] = Math.Min(change, Math.Min(row[k], row[k - 1]) + 1);
            }
        }

        return row[b.Length];
    }
}
