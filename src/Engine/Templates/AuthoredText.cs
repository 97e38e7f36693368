/*
 * Turns attribute text into typed values by looking the wanted type up in a table of parsers,
 * which Add can extend or override at run time. The general Parse goes on where the table ends:
 * enumerations, resources loaded by name, arrays and lists, then value types built from one
 * string. Items of a list go back through the same Parse one by one. Text that does not fit ends
 * in a FormatException, which TemplateReader catches and reports with the attribute's place.
 */
using System.Collections;
using System.Globalization;
using System.Numerics;
using SceneEngine.Models;

namespace SceneEngine;

/// <summary>
/// Values as people write them in templates and settings: <c>0.5</c>, <c>1 2 3</c> for vectors and for angles, <c>#ffcc00</c>, <c>2..5</c> for
/// a span, names for enumerations and resources, items parted by <c>;</c>.
/// </summary>
public static class AuthoredText
{
    /// <summary>
    /// Held for each look into Parsers and each change to it, but released before the parser found
    /// there runs.
    /// </summary>
    private static readonly Lock Guard = new();

    /// <summary>
    /// The "is var v" patterns always match; they only give the array a name, so their default
    /// branches are never taken.
    /// </summary>
    private static readonly Dictionary<Type, Func<string, object>> Parsers = new()
    {
        [typeof(string)] = x => x,
        [typeof(bool)] = ParseBool,
        [typeof(int)] = x => int.Parse(x, CultureInfo.InvariantCulture),
        [typeof(long)] = x => long.Parse(x, CultureInfo.InvariantCulture),
        [typeof(float)] = x => ParseFloat(x),
        [typeof(double)] = x => double.Parse(x, CultureInfo.InvariantCulture),
        [typeof(Vector2)] = x => Floats(x, 2) is var v ? new Vector2(v[0], v[1]) : default,
        [typeof(Vector3)] = x => Floats(x, 3) is var v ? new Vector3(v[0], v[1], v[2]) : default,
        [typeof(Vector4)] = x => Floats(x, 4) is var v ? new Vector4(v[0], v[1], v[2], v[3]) : default,
        [typeof(Quaternion)] = x => Floats(x, 3) is var v ? Rotation.FromEuler(v[0], v[1], v[2]) : default,
        [typeof(Color)] = x => Color.TryParse(x, out var color) ? color : throw new FormatException($"'{x}' is no colour"),
        [typeof(RangeF)] = x => ParseRange(x),
        [typeof(LibCore.Range)] = x => ParseRange(x) is var r ? new LibCore.Range((int)r.min, (int)r.max) : default,
        [typeof(Curve)] = Curve.Parse,
    };

    /// <summary>Teaches how another class is written, or a new way for a known one.</summary>
    public static void Add<T>(Func<string, T> parse)
        where T : notnull
    {
        lock (Guard)
            Parsers[typeof(T)] = x => parse(x);
    }

    /// <summary>True for what is loaded by name rather than written out.</summary>
    public static bool IsResource(Type type) =>
        type.IsAssignableTo(typeof(SceneEntity)) || (type != typeof(Curve) && type.IsAssignableTo(typeof(IAsset)))
        || type == typeof(ModelData) || type == typeof(SceneryData);

    /// <summary>A value that needs no resources; a <see cref="FormatException"/> when the text is none of that class.</summary>
    public static T Parse<T>(string text)
        where T : struct
    {
        Func<string, object> parse;
        // Only types in the table work here; another, such as an enumeration, throws a
        // KeyNotFoundException.
        lock (Guard)
            parse = Parsers[typeof(T)];
        return (T)Try(() => parse(text), text, typeof(T));
    }

    /// <summary>The value; a <see cref="FormatException"/> when the text is none of that class.</summary>
    public static object Parse(string text, Type type, Resources resources)
    {
        // A member of type int? is read as an int; boxed, the two are the same.
        type = Nullable.GetUnderlyingType(type) ?? type;
        Func<string, object>? parse;
        lock (Guard)
            Parsers.TryGetValue(type, out parse);
        // The table comes first, so a parser given to Add also wins for enumerations, resources
        // and lists.
        if (parse != null)
            return Try(() => parse(text), text, type);
        if (type.IsEnum)
        {
            return Enum.TryParse(type, text, ignoreCase: false, out object? value)
                ? value
                : throw new FormatException($"'{text}' is no {type.Name}; there are {string.Join(", ", Enum.GetNames(type))}");
        }

        if (IsResource(type))
            return resources.Load(text, type) ?? throw new FormatException($"there is no {type.Name} '{text}'");
        if (type.IsArray || (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>)))
            return ParseItems(text, type, resources);

        // Names and keys that are a text inside.
        if (type.IsValueType && type.GetConstructor([typeof(string)]) is { } wrap)
            return wrap.Invoke([text]);
        throw new FormatException($"{type.Name} cannot be written as text");
    }

    private static object ParseItems(string text, Type type, Resources resources)
    {
        // GetElementType gives null for a List, whose item type is its generic argument instead.
        var item = type.GetElementType() ?? type.GetGenericArguments()[0];
        // Empty items are dropped: "1; 2;" gives two, and an empty text an empty list. A bad item
        // is named alone in the message, not the whole text.
        object[] items = [.. text.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Select(x => Parse(x, item, resources))];
        if (type.IsArray)
        {
            // The array must have the member's exact type, as reflection would refuse an object[]
            // for an int[]; CopyTo unboxes each item.
            var array = Array.CreateInstance(item, items.Length);
            items.CopyTo(array, 0);
            return array;
        }

        var list = (IList)Activator.CreateInstance(type)!;
        foreach (object value in items)
            list.Add(value);
        return list;
    }

    /// <summary>
    /// Gives bare parse errors a message with the text and type. A FormatException that already has
    /// an inner one passes unchanged, so a parser that itself calls Parse keeps the more exact
    /// message.
    /// </summary>
    private static object Try(Func<object> parse, string text, Type type)
    {
        try
        {
            return parse();
        }
        catch (Exception ex) when (ex is OverflowException or FormatException { InnerException: null })
        {
            throw new FormatException($"'{text}' is no {type.Name}", ex);
        }
    }

    private static object ParseBool(string text) => text switch
    {
        "1" or "true" => true,
        "0" or "false" => false,
        _ => throw new FormatException(),
    };

    private static float ParseFloat(ReadOnlySpan<char> text) => float.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>One number stands for all.</summary>
    private static float[] Floats(string text, int count)
    {
        float[] values = [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(x => ParseFloat(x))];
        if (values.Length == 1)
            return [.. Enumerable.Repeat(values[0], count)];
        // "1 2" for a Vector3 fails here, as does a blank text, which gives no numbers.
        return values.Length == count ? values : throw new FormatException();
    }

    private static RangeF ParseRange(string text)
    {
        string[] ends = text.Split("..");
        // "2..5" splits into two ends; a lone "3" is both first and last, giving a span from 3 to
        // 3.
        return new RangeF(ParseFloat(ends[0]), ParseFloat(ends[^1]));
    }
}
