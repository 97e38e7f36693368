using Newtonsoft.Json;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Data;

/// <summary>The colours and frames of one rarity.</summary>
public sealed class CreatureRarityParameters : IAsset
{
    public CreatureRarityType creatureRarity { get; set; }

    /// <summary>Under a creature on the map.</summary>
    public Color mapPlaceColor { get; set; }

    public Color rarityTextColor { get; set; }

    /// <summary>This and the two below are skins of the interface's theme.</summary>
    public string? frame { get; set; }

    public string? levelBg { get; set; }

    public string? bg { get; set; }

    /// <summary>Its texts in the language of the player; none while there are no texts.</summary>
    [JsonIgnore]
    public EntityLocEntry? LocEntry => Localizer.Get(LocCategory.CreatureRarities, creatureRarity.ToString());

    [JsonIgnore]
    public string LocName => LocEntry?.Get(EntityLocType.Name) ?? $"Rarity {creatureRarity}";

    [JsonIgnore]
    public string LocNameAdjective => LocEntry?.Get(EntityLocType.Adjective) ?? $"Rarity {creatureRarity} Adjective";

    [JsonIgnore]
    public string LocNameNameShort => LocEntry?.Get(EntityLocType.NameShort) ?? $"Rarity {creatureRarity} (short)";

    [JsonIgnore]
    public CreatureRarityData? Data { get; set; }

    [JsonIgnore]
    public int SortPriority { get; set; }

    public override string ToString() => $"{nameof(CreatureRarityParameters)} {creatureRarity}";
}
