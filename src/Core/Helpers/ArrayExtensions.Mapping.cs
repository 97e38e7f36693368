/*
 * Maps, filters and joins sequences, taking a null source for an empty one nearly everywhere.
 * Results that are arrays, lists or texts are built at once, while SelectNotNull, SelectAs, Append
 * and Prepend are lazy and do their work anew at each enumeration. The async methods all end in
 * one SelectToArrayAsync, which gets its tasks from SelectToArray.
 */
namespace LibCore;

/// <summary>Sequences turned into arrays, lists and texts.</summary>
public static partial class ArrayExtensions
{
    public static List<TResult> SelectToList<TSource, TResult>(this IEnumerable<TSource>? source, Func<TSource, TResult> selector) =>
        source == null ? [] : [.. source.Select(selector)];

    public static List<TResult> SelectToList<TSource, TResult>(
        this IEnumerable<TSource>? source, Func<TSource, int, TResult> selector) =>
        source == null ? [] : [.. source.Select(selector)];

    public static TResult[] SelectToArray<TSource, TResult>(this IEnumerable<TSource>? source, Func<TSource, TResult> selector) =>
        source == null ? [] : [.. source.Select(selector)];

    public static TResult[] SelectToArray<TSource, TResult>(
        this IEnumerable<TSource>? source, Func<TSource, int, TResult> selector) =>
        source == null ? [] : [.. source.Select(selector)];

    /// <summary>
    /// OfType drops the nulls, because null is an instance of no type.
    /// </summary>
    public static IEnumerable<T> SelectNotNull<T>(this IEnumerable<T?>? source)
        where T : class => source?.OfType<T>() ?? [];

    /// <summary>
    /// The selector runs once for each element while the result is enumerated, so its side effects
    /// wait until then and repeat with a second enumeration.
    /// </summary>
    public static IEnumerable<TResult> SelectNotNull<TSource, TResult>(
        this IEnumerable<TSource>? source, Func<TSource, TResult?> selector)
        where TResult : class => source?.Select(selector).OfType<TResult>() ?? [];

    public static IEnumerable<TResult> SelectAs<TSource, TResult>(
        this IEnumerable<TSource>? source, Func<TSource, TResult?> accessor)
        where TResult : class => source.SelectNotNull(accessor);

    /// <summary>Puts every element at the place it names; a later one replaces an earlier one there.</summary>
    public static TResult[] MapToArray<TSource, TResult>(
        this IEnumerable<TSource>? source, int arraySize, Func<TSource, int> getIndex, Func<TSource, TResult> selector)
    {
        // Places that no element names keep the default value of the type.
        var result = new TResult[arraySize];
        foreach (var item in source ?? [])
        {
            int index = getIndex(item);
            // The index is checked before the selector runs. With a size of 3, index 3 throws and
            // the message names the range [0..2].
            if (!result.IsValidIndex(index))
                throw new IndexOutOfRangeException($"{index} is not valid for array [0..{arraySize - 1}]");
            result[index] = selector(item);
        }

        return result;
    }

    /// <summary>
    /// The action runs during the enumeration, so it must not add to or remove from a List it is
    /// walking through.
    /// </summary>
    public static void ForEach<T>(this IEnumerable<T>? value, Action<T> action)
    {
        foreach (var item in value ?? [])
            action(item);
    }

    public static Task<List<TResult>> SelectToListAsync<TSource, TResult>(
        this IEnumerable<TSource>? source, Func<TSource, Task<TResult>> selector) =>
        source.SelectToListAsync((x, _) => selector(x));

    /// <summary>
    /// The list is filled only after all tasks have finished; if one fails, awaiting throws and
    /// there is no partial list.
    /// </summary>
    public static async Task<List<TResult>> SelectToListAsync<TSource, TResult>(
        this IEnumerable<TSource>? source, Func<TSource, int, Task<TResult>> selector) =>
        [.. await source.SelectToArrayAsync(selector)];

    public static Task<TResult[]> SelectToArrayAsync<TSource, TResult>(
        this IEnumerable<TSource>? source, Func<TSource, Task<TResult>> selector) =>
        source.SelectToArrayAsync((x, _) => selector(x));

    /// <summary>Starts everything before it waits for anything; the results keep the order of the source.</summary>
    public static async Task<TResult[]> SelectToArrayAsync<TSource, TResult>(
        this IEnumerable<TSource>? source, Func<TSource, int, Task<TResult>> selector) =>
        await Task.WhenAll(source.SelectToArray(selector));

    // These two are no extension methods: they would make every call of the platform's own ones ambiguous.
    public static IEnumerable<T> Append<T>(IEnumerable<T> source, T element)
    {
        // Checked here because the body of an iterator doesn't run before the first element is
        // asked for: a null source would otherwise throw far from the call that passed it.
        ArgumentNullException.ThrowIfNull(source);
        return ConcatIterator(element, source, insertAtStart: false);
    }

    public static IEnumerable<T> Prepend<T>(IEnumerable<T> tail, T head)
    {
        ArgumentNullException.ThrowIfNull(tail);
        return ConcatIterator(head, tail, insertAtStart: true);
    }

    /// <summary>
    /// With the element 9 and the source 1, 2 it yields 9, 1, 2 when inserting at the start, and 1,
    /// 2, 9 otherwise.
    /// </summary>
    public static IEnumerable<T> ConcatIterator<T>(T extraElement, IEnumerable<T> source, bool insertAtStart)
    {
        if (insertAtStart)
            yield return extraElement;
        foreach (var item in source)
            yield return item;
        if (!insertAtStart)
            yield return extraElement;
    }

    public static string JoinToString<T>(this T[]? array, string separator) => string.Join(separator, array ?? []);

    public static string JoinToString<T>(this IEnumerable<T>? array, string separator) => string.Join(separator, array ?? []);

    /// <summary>
    /// The elements' runtime types count, not T: an object sequence of 1 and "a" gives
    /// [Int32,String], and a null sequence gives []. A null element throws.
    /// </summary>
    public static string DumpTypes<T>(this IEnumerable<T>? array) =>
        $"[{array.SelectToArray(static x => x!.GetType().Name).JoinToString(",")}]";
}
