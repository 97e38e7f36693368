namespace SceneEngine;

/// <summary>Small things to paint with that are made once and then used again. When there are too many, all are made anew.</summary>
internal sealed class LatelyUsed<TKey, TValue>(Func<TKey, TValue> make)
    where TKey : notnull
    where TValue : IDisposable
{
    private const int Most = 500;

    private readonly Dictionary<TKey, TValue> made = [];

    public TValue this[TKey key]
    {
        get
        {
            if (made.TryGetValue(key, out var value))
                return value;
            if (made.Count == Most)
            {
                foreach (var old in made.Values)
                    old.Dispose();
                made.Clear();
            }

            return made[key] = make(key);
        }
    }
}
