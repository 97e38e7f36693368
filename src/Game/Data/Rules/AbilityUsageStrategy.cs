using System.Globalization;

namespace OrvikClient.Data;

/// <summary>How eagerly opponents use their ultimate abilities.</summary>
public sealed class AbilityUsageStrategy
{
    /// <summary>Holds for players who win more than this percentage.</summary>
    public float winRatingMin { get; set; }

    /// <summary>The chance at each try.</summary>
    public float probabilityPercent { get; set; }

    /// <summary>Seconds until the next try.</summary>
    public RangeF cooldownSec { get; set; }

    public override string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"[wins={winRatingMin:0.00} p={probabilityPercent:0.00} cd={cooldownSec}]");
}
