/*
 * Holds one entry of the client's resource dictionary together with its key, so that the resources
 * can be stored as an array.
 */
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>One held resource.</summary>
public sealed class SProfileResourceInfo
{
    public ResourceType Type { get; set; }

    public int Amount { get; set; }

    public long? LastRestoreTimeUTC { get; set; }

    public static SProfileResourceInfo FromClientInfo(KeyValuePair<ResourceType, ProfileResourceInfo> x) => new()
    {
        Type = x.Key,
        Amount = x.Value.Amount,
        LastRestoreTimeUTC = x.Value.LastRestoreTimeUTC,
    };

    /// <summary>
    /// Type is left out because SProfileProgress makes it the dictionary's key again.
    /// </summary>
    public ProfileResourceInfo ToClientInfo() => new() { Amount = Amount, LastRestoreTimeUTC = LastRestoreTimeUTC };
}
