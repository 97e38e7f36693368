using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>A change of one resource that a stored profile holds.</summary>
public sealed class MigrationResourceData
{
    public ResourceType Type { get; set; }

    public int Amount { get; set; }

    /// <summary>Set the amount instead of adding to it.</summary>
    public bool OverrideValue { get; set; }
}
