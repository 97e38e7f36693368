using System.Globalization;
using System.Numerics;

namespace ContentTool.Models.Definitions;

/// <summary>
/// One line of a model's definition: <c>kind subject values... key values... flag</c>. Values are numbers and #colours;
/// every other word is a key, or a flag when no values follow it. "//" starts a comment.
/// </summary>
public sealed class DefinitionLine
{
    private readonly Dictionary<string, List<string>> fields = new(StringComparer.Ordinal) { [""] = [] };
    private readonly HashSet<string> unread = new(StringComparer.Ordinal);

    private DefinitionLine(string[] words)
    {
        Kind = words[0];
        Subject = words.Length > 1 ? words[1] : throw new FormatException("a line needs a kind and a subject");
        string key = "";
        foreach (string word in words.Skip(2))
        {
            if (IsValue(word))
            {
                fields[key].Add(word);
                continue;
            }

            key = word;
            fields[key] = [];
            unread.Add(key);
        }
    }

    public string Kind { get; }

    public string Subject { get; }

    /// <summary>Nothing for an empty line.</summary>
    public static DefinitionLine? Parse(string text)
    {
        string[] words = text.Split("//")[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
        return words.Length == 0 ? null : new DefinitionLine(words);
    }

    /// <summary>Hands on every line that isn't empty.</summary>
    /// <param name="file">Named together with the line when something in it is wrong.</param>
    /// <param name="firstLine">The number of the first one.</param>
    /// <exception cref="FormatException">A line is wrong, or says what nobody has asked for.</exception>
    public static void ReadAll(string file, IEnumerable<string> lines, Action<DefinitionLine> read, int firstLine = 1)
    {
        int number = firstLine;
        foreach (string text in lines)
        {
            try
            {
                if (Parse(text) is { } line)
                {
                    read(line);
                    line.RefuseUnread();
                }
            }
            catch (Exception ex) when (ex is FormatException or IndexOutOfRangeException or ArgumentException or KeyNotFoundException)
            {
                string reason = ex is IndexOutOfRangeException or ArgumentOutOfRangeException ? "a value is missing" : ex.Message;
                throw new FormatException($"{file}({number}): {reason}: {text.Trim()}", ex);
            }

            number++;
        }
    }

    public bool Has(string key)
    {
        unread.Remove(key);
        return fields.ContainsKey(key);
    }

    public float[] Numbers(string key) => Has(key)
        ? [.. fields[key].Select(x => float.Parse(x, CultureInfo.InvariantCulture))]
        : throw new FormatException($"'{key}' is missing");

    public float Number(string key, float otherwise) => Has(key) ? Numbers(key)[0] : otherwise;

    public Vector3 Vector(string key)
    {
        float[] v = Numbers(key);
        return v.Length == 3 ? new Vector3(v[0], v[1], v[2]) : throw new FormatException($"'{key}' needs three numbers");
    }

    public Vector3 Vector(string key, Vector3 otherwise) => Has(key) ? Vector(key) : otherwise;

    /// <summary>Colours, the last one repeated until there are <paramref name="count"/>.</summary>
    public Vector3[] Colours(string key, int count)
    {
        if (!Has(key))
            throw new FormatException($"'{key}' is missing");
        var colours = fields[key].Select(Colour).ToList();
        while (colours.Count < count)
            colours.Add(colours[^1]);
        return [.. colours];
    }

    /// <summary>A key nobody asked for is a spelling mistake.</summary>
    private void RefuseUnread()
    {
        if (unread.Count > 0)
            throw new FormatException($"unknown word '{unread.First()}'");
    }

    private static bool IsValue(string word) => char.IsAsciiDigit(word[0]) || word[0] is '-' or '.' or '#';

    private static Vector3 Colour(string word)
    {
        int rgb = int.Parse(word.AsSpan(1), NumberStyles.HexNumber, CultureInfo.InvariantCulture);
        return new Vector3(rgb >> 16 & 255, rgb >> 8 & 255, rgb & 255) / 255;
    }
}
