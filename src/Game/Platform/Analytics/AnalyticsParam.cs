using System.Globalization;

namespace OrvikClient.Platform;

/// <summary>A named value that goes with an analytics event.</summary>
public readonly record struct AnalyticsParam(string Name, string Value)
{
    public AnalyticsParam(string name, object? value)
        : this(name, Convert.ToString(value, CultureInfo.InvariantCulture) ?? "")
    {
    }

    public override string ToString() => $"[{Name}={Value}]";
}
