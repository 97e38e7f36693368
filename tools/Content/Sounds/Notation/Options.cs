using System.Collections.Immutable;
using System.Globalization;

namespace ContentTool.Sounds;

/// <summary>The <c>name=value</c> words of a line. Whoever reads them all asks at the end whether one was left over, so that no slip of the pen stays unseen.</summary>
internal sealed class Options(IReadOnlyDictionary<string, string> values, string place)
{
    /// <summary>Sounds that are made at the same time read the options of one instrument.</summary>
    private ImmutableHashSet<string> read = [];

    public string Place { get; } = place;

    /// <summary>These options, with those of a line nearer to the sound laid over them.</summary>
    public Options With(Options nearer)
    {
        var all = new Dictionary<string, string>(values, StringComparer.Ordinal);
        foreach (var (name, value) in nearer.Values)
            all[name] = value;
        return new Options(all, nearer.Place) { read = nearer.read };
    }

    private IReadOnlyDictionary<string, string> Values => values;

    public bool Has(string name) => values.ContainsKey(name);

    public string Text(string name, string otherwise)
    {
        ImmutableInterlocked.Update(ref read, static (names, name) => names.Add(name), name);
        return values.GetValueOrDefault(name, otherwise);
    }

    public string Text(string name) => Has(name) ? Text(name, "") : throw Error($"\"{name}=\" is missing");

    public double Number(string name, double otherwise) => Text(name, "") is { Length: > 0 } text ? ToNumber(text) : otherwise;

    public int Whole(string name, int otherwise) => (int)Number(name, otherwise);

    public bool Flag(string name) => Whole(name, 0) != 0;

    public Curve Curve(string name, double otherwise) => Text(name, "") is { Length: > 0 } text ? new Curve(text, this) : new Curve(otherwise);

    /// <summary>Several numbers with a sign between them.</summary>
    public double[] Numbers(string name, char between, params double[] otherwise) =>
        Text(name, "") is { Length: > 0 } text ? [.. text.Split(between).Select(ToNumber)] : otherwise;

    public double ToNumber(string text) =>
        double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out double number) ? number : throw Error($"\"{text}\" is no number");

    public void CheckAllRead()
    {
        if (values.Keys.FirstOrDefault(x => !read.Contains(x)) is { } unknown)
            throw Error($"nothing here knows \"{unknown}=\"");
    }

    public InvalidDataException Error(string message) => new($"{Place}: {message}");
}
