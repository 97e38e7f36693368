using Newtonsoft.Json;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Data;

/// <summary>How one resource is shown and where it is used.</summary>
public sealed class ResourceParameters : IAsset
{
    public ResourceType resType { get; set; }

    /// <summary>Whether the inventory lists it.</summary>
    public InventoryDisplayMode inventoryMode { get; set; }

    [Names(typeof(Sprite))]
    public string? defaultIcon { get; set; }

    /// <summary>For its effect while that lasts.</summary>
    [Names(typeof(Sprite))]
    public string? effectIcon { get; set; }

    [Names(typeof(Sprite))]
    public string? shopIcon { get; set; }

    /// <summary>The surface of the theme that it lies on as a reward.</summary>
    public string frame { get; set; } = "frame.gold";

    public UsageMode usage { get; set; }

    /// <summary>How many the player gets for a video in the inventory; below 1 none is offered.</summary>
    public int addFromVideo { get; set; }

    /// <summary>A reward of it may be doubled.</summary>
    public bool enableX2Bonus { get; set; }

    public bool hideInRewards { get; set; }

    /// <summary>Its texts in the language of the player; none while there are no texts.</summary>
    [JsonIgnore]
    public EntityLocEntry? LocEntry => Localizer.Get(LocCategory.Resources, $"{resType}");

    [JsonIgnore]
    public string LocName => GetText(EntityLocType.Name);

    [JsonIgnore]
    public string LocDesc => GetText(EntityLocType.Desc);

    [JsonIgnore]
    public string LocHint => GetText(EntityLocType.Hint);

    /// <summary>Its place in every list, from the order of <see cref="GlobalSettings.resourceSlots"/>.</summary>
    [JsonIgnore]
    public int SortPriority { get; set; }

    [JsonIgnore]
    public ResourceData? Data { get; set; }

    public override string ToString() => $"{nameof(ResourceParameters)} {resType}";

    private string GetText(EntityLocType type) => LocEntry?.Get(type) ?? $"?{resType}:{type}?";
}
