namespace LibCore.Utils;

/// <summary>Every way to choose some elements of a list.</summary>
public static class CombinationsFast
{
    /// <summary>Every ascending choice of m indices below n, in lexicographic order.</summary>
    public static IEnumerable<int[]> CombinationsRosettaWoRecursion(int m, int n)
    {
        int[] result = new int[m];
        var next = new Stack<int>([0]);
        while (next.Count > 0)
        {
            int i = next.Count - 1;
            for (int j = next.Pop(); j < n;)
            {
                result[i++] = j++;
                next.Push(j);
                if (i == m)
                {
                    yield return [.. result];
                    break;
                }
            }
        }
    }

    /// <summary>Hands out the same array every time; copy it to keep a combination.</summary>
    public static IEnumerable<T[]> CombinationsKN<T>(IList<T> array, int k)
    {
        if (array.Count < k)
            throw new ArgumentException("Array length can't be less than number of selected elements");
        if (k < 1)
            throw new ArgumentException("Number of selected elements can't be less than 1");
        var result = new T[k];
        foreach (int[] indices in CombinationsRosettaWoRecursion(k, array.Count))
        {
            for (int i = 0; i < k; i++)
                result[i] = array[indices[i]];
            yield return result;
        }
    }
}
