/*
 * Tests, searches and changes arrays, lists and dictionaries. The tests and predicate searches
 * accept a missing collection, while the methods that add, remove or swap need a real one.
 * Searches report a miss as -1, and the removals build on that: RemoveFirst and RemoveLast find an
 * index and leave the rest to TakeOut. Nothing here locks, so callers that share a collection
 * between threads must do so themselves.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace LibCore;

/// <summary>Questions to collections, most of which may be missing, and additions and removals.</summary>
public static partial class ArrayExtensions
{
    private const string EmptyList = "List is empty!";

    public static bool IsEmpty<T>([NotNullWhen(false)] this T[]? obj) => obj == null || obj.Length == 0;

    public static bool IsEmpty<T>([NotNullWhen(false)] this ICollection<T>? obj) => obj == null || obj.Count == 0;

    public static bool IsEmpty<TKey, T>([NotNullWhen(false)] this Dictionary<TKey, T>? obj)
        where TKey : notnull => obj == null || obj.Count == 0;

    public static bool NotEmpty<T>([NotNullWhen(true)] this T[]? obj) => !obj.IsEmpty();

    public static bool NotEmpty<T>([NotNullWhen(true)] this ICollection<T>? obj) => !obj.IsEmpty();

    public static bool NotEmpty<TKey, T>([NotNullWhen(true)] this Dictionary<TKey, T>? obj)
        where TKey : notnull => !obj.IsEmpty();

    /// <summary>
    /// For a null array the length is null, and comparing with null gives false, so no separate
    /// check is needed. Three elements accept 0 to 2.
    /// </summary>
    public static bool IsValidIndex<T>([NotNullWhen(true)] this T[]? source, int index) =>
        index >= 0 && index < source?.Length;

    public static bool IsValidIndex<T>([NotNullWhen(true)] this IList<T>? source, int index) =>
        index >= 0 && index < source?.Count;

    /// <summary>The nearest valid index; -1 for an empty array.</summary>
    public static int ClampIndex<T>(this T[]? source, int index)
    {
        // Without an array there is nothing to clamp to, so the index comes back unchanged, even a
        // negative one.
        if (source == null)
            return index;
        // With three elements, -2 becomes 0 and 7 becomes 2.
        return index < 0 ? 0 : Math.Min(index, source.Length - 1);
    }

    /// <summary>True when there can be no run of <paramref name="candidate"/> in the array.</summary>
    public static bool IsEmptyLocate<T>([NotNullWhen(false)] this T[]? array, [NotNullWhen(false)] T[]? candidate) =>
        array.IsEmpty() || candidate.IsEmpty() || candidate.Length > array.Length;

    /// <summary>
    /// Only List itself with its type argument filled in passes; classes derived from it, IList and
    /// the open List&lt;&gt; don't.
    /// </summary>
    public static bool IsGenericList(this Type oType) =>
        oType.IsConstructedGenericType && oType.GetGenericTypeDefinition() == typeof(List<>);

    public static bool IsGenericDictionary(this Type oType) =>
        oType.IsConstructedGenericType && oType.GetGenericTypeDefinition() == typeof(Dictionary<,>);

    /// <summary>
    /// A missing key and a key stored with the default value look the same: both give 0 for int
    /// values.
    /// </summary>
    public static TValue? FirstOrDefault<TKey, TValue>(this Dictionary<TKey, TValue>? obj, TKey key)
        where TKey : notnull => obj != null && obj.TryGetValue(key, out var value) ? value : default;

    public static TResult? FirstOrDefaultType<TResult>(this IEnumerable obj) => obj.OfType<TResult>().FirstOrDefault();

    public static TResult? FirstOrDefaultType<TResult>(this IEnumerable obj, Func<TResult, bool> predicate) =>
        obj.OfType<TResult>().FirstOrDefault(predicate);

    public static int IndexOf<T>(this IList<T>? obj, Func<T, bool> predicate)
    {
        for (int i = 0; i < obj?.Count; i++)
        {
            if (predicate(obj[i]))
                return i;
        }

        return -1;
    }

    /// <summary>The first with a key. A predicate would have to remember the key; this creates nothing, however often it is asked.</summary>
    public static int IndexOf<T, TKey>(this IReadOnlyList<T> items, TKey key, Func<T, TKey> keyOf)
    {
        for (int i = 0; i < items.Count; i++)
        {
            // The default comparer copes with null keys, and uses the type's own IEquatable when
            // it has one.
            if (EqualityComparer<TKey>.Default.Equals(keyOf(items[i]), key))
                return i;
        }

        return -1;
    }

    /// <inheritdoc cref="IndexOf{T, TKey}"/>
    public static T? Find<T, TKey>(this IReadOnlyList<T> items, TKey key, Func<T, TKey> keyOf)
        where T : class => items.IndexOf(key, keyOf) is >= 0 and var index ? items[index] : null;

    public static int LastIndexOf<T>(this IList<T>? obj, Func<T, bool> predicate)
    {
        // A missing or empty list starts at -1, so the loop is skipped and obj isn't touched.
        for (int i = (obj?.Count ?? 0) - 1; i >= 0; i--)
        {
            if (predicate(obj![i]))
                return i;
        }

        return -1;
    }

    /// <summary>
    /// Two nulls are equal, but null and an empty array are not. Elements are compared in order
    /// with their default equality.
    /// </summary>
    public static bool ArraysEqual<T>(T[]? a1, T[]? a2) =>
        ReferenceEquals(a1, a2) || (a1 != null && a2 != null && a1.AsSpan().SequenceEqual(a2, null));

    /// <summary>True when <paramref name="candidate"/> stands in the array as a run of neighbours.</summary>
    public static bool Contains<T>(this T[]? array, T[]? candidate) =>
        !array.IsEmptyLocate(candidate) && array.AsSpan().IndexOf(candidate, null) >= 0;

    public static TValue GetOrAddValue<TKey, TValue>(this Dictionary<TKey, TValue> obj, TKey key)
        where TKey : notnull
        where TValue : new() => obj.GetOrAddValue(key, static () => new TValue());

    public static TValue GetOrAddValue<TKey, TValue>(this Dictionary<TKey, TValue> obj, TKey key, Func<TValue> creator)
        where TKey : notnull
    {
        if (!obj.TryGetValue(key, out var value))
        {
            // The creator runs only for a missing key, and before anything is added: if it throws,
            // the dictionary gains no entry from this call. It must not add the same key itself,
            // or Add throws.
            value = creator();
            obj.Add(key, value);
        }

        return value;
    }

    public static T GetOrAddValue<T>(this ICollection<T> obj, Func<T, bool> selector)
        where T : class, new() => obj.GetOrAddValue(selector, static () => new T());

    public static T GetOrAddValue<T>(this ICollection<T> obj, Func<T, bool> selector, Func<T> creator)
        where T : class
    {
        var value = obj.FirstOrDefault(selector);
        if (value == null)
        {
            // The new element isn't tested with the selector. A creator whose element doesn't fit
            // adds another one at each call.
            value = creator();
            obj.Add(value);
        }

        return value;
    }

    public static IList<T> AddOnce<T>(this IList<T> obj, T item)
    {
        // Searches the whole list each time, so filling a long list this way grows slow.
        if (obj.IndexOf(item) < 0)
            obj.Add(item);
        return obj;
    }

    public static IList<T> AddOnce<T>(this IList<T> obj, IList<T>? other)
    {
        // Each element is checked against the list as it stands by then, so repeats within other
        // are dropped too: 1 with 2, 2, 1 becomes 1, 2.
        other.ForEach(x => obj.AddOnce(x));
        return obj;
    }

    /// <summary>
    /// The predicate accepts everything, so index 0 is taken; an empty list throws.
    /// </summary>
    public static T RemoveFirst<T>(this IList<T> obj) => obj.RemoveFirst(static _ => true)!;

    public static T RemoveLast<T>(this IList<T> obj) => obj.RemoveLast(static _ => true)!;

    /// <summary>Takes the first fitting element out of the list; none fits: the default value.</summary>
    public static T? RemoveFirst<T>(this IList<T> obj, Func<T, bool> predicate) =>
        obj.Count == 0 ? throw new IndexOutOfRangeException(EmptyList) : obj.TakeOut(obj.IndexOf(predicate));

    /// <inheritdoc cref="RemoveFirst{T}(IList{T}, Func{T, bool})"/>
    public static T? RemoveLast<T>(this IList<T> obj, Func<T, bool> predicate) =>
        obj.Count == 0 ? throw new IndexOutOfRangeException(EmptyList) : obj.TakeOut(obj.LastIndexOf(predicate));

    public static int RemoveAll<T>(this ICollection<T> source, Predicate<T> predicate)
    {
        if (source is List<T> list)
            return list.RemoveAll(predicate);
        // The matches are copied first, because removing from a collection while enumerating it
        // can throw.
        var found = source.Where(x => predicate(x)).ToArray();
        found.ForEach(x => source.Remove(x));
        return found.Length;
    }

    /// <summary>
    /// Both values are read before either is written. Equal indices change nothing, which
    /// PartialShuffle relies on when it draws the place it is at.
    /// </summary>
    public static void Swap<T>(this IList<T> obj, int i1, int i2) => (obj[i1], obj[i2]) = (obj[i2], obj[i1]);

    private static T? TakeOut<T>(this IList<T> obj, int index)
    {
        // A negative index is the searches' sign for no match, and the list stays as it was. For
        // value types the caller can't tell this default from a removed element of the same value,
        // such as 0.
        if (index < 0)
            return default;
        var item = obj[index];
        obj.RemoveAt(index);
        return item;
    }
}
