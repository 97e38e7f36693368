using System.Globalization;

namespace OrvikClient.Platform;

/// <summary>One analytics event: its name for the services, and where it is sent.</summary>
public readonly record struct MetricaKey(
    string Key,
    MetricaKeys.Category Category,
    MetricaKeys.MarketingBehaviour Marketing = MetricaKeys.MarketingBehaviour.None,
    MetricaKeys.AdventuresBehaviour Adventures = MetricaKeys.AdventuresBehaviour.None)
{
    public MetricaKey(string key, MetricaKeys.Category category, MetricaKeys.AdventuresBehaviour adventures)
        : this(key, category, MetricaKeys.MarketingBehaviour.None, adventures)
    {
    }

    /// <summary>Another event's copy with its numbered places filled in.</summary>
    public MetricaKey(MetricaKey source, params string[] args)
        : this(string.Format(CultureInfo.InvariantCulture, source.Key, args), source.Category, source.Marketing, source.Adventures)
    {
    }

    public override string ToString() => $"[{Category}] {Key} (m={Marketing})";
}
