using Newtonsoft.Json;
using RuvAzor.Data;

namespace OrvikClient.Data;

/// <summary>The colours and frames of one rarity.</summary>
public sealed class CreatureRarityParameters : IAsset
{
    public CreatureRarityType creatureRarity { get; set; }

    /// <summary>Under a creature on the map.</summary>
    public Color mapPlaceColor { get; set; }

    public Color rarityTextColor { get; set; }

    [Names(typeof(Sprite))]
    public string? frame { get; set; }

    [Names(typeof(Sprite))]
    public string? levelBg { get; set; }

    [Names(typeof(Sprite))]
    public string? bg { get; set; }

    [JsonIgnore]
    public EntityLocEntry? LocEntry { get; set; }

    [JsonIgnore]
    public CreatureRarityData? Data { get; set; }

    [JsonIgnore]
    public int SortPriority { get; set; }

    public override string ToString() => $"{nameof(CreatureRarityParameters)} {creatureRarity}";
}
