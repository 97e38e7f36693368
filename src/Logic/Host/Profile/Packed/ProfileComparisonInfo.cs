using System.Runtime.CompilerServices;
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>How far a profile has come.</summary>
public sealed class ProfileComparisonInfo
{
    /// <summary>Copies of one profile share it.</summary>
    public long PlayerId { get; set; }

    public int PlayerLevel { get; set; }

    public int CollectedCreatureInstancesCount { get; set; }

    public bool WasIncubatedEggAddedToResources { get; set; }

    public Dictionary<ResourceType, int> ResourcesMap { get; set; } = [];

    /// <summary>Whether this profile is at least as far as the other; the other way round the answer may differ.</summary>
    public override bool Equals(object? obj) =>
        obj is ProfileComparisonInfo other
        && PlayerLevel >= other.PlayerLevel
        && CollectedCreatureInstancesCount >= other.CollectedCreatureInstancesCount
        && other.ResourcesMap.All(x => HoldsAtLeast(x.Key, x.Value));

    public override int GetHashCode() => RuntimeHelpers.GetHashCode(ResourcesMap) + 318955516;

    public override string ToString()
    {
        string resources = string.Join(", ", ResourcesMap.Select(x => $"{x.Key}={x.Value}"));
        string egg = WasIncubatedEggAddedToResources ? " (incubated egg was added to resources)" : "";
        return $"PlayerLevel: {PlayerLevel}, Collected creature instances count: {CollectedCreatureInstancesCount}, Resources: {resources}{egg}";
    }

    private bool HoldsAtLeast(ResourceType resource, int amount) =>
        (ResourcesMap.TryGetValue(resource, out int own) && own >= amount)
        || StaticData.S.Resources.GetValueOrDefault(resource) is { ProfileComparisonIgnore: true };
}
