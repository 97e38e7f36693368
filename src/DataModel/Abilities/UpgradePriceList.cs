/*
 * Holds upgrade prices either as an array of its own or as a reference to a shared preset,
 * depending on the constructor. FindPreset looks the reference up in the game data.
 */
using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>What each upgrade step costs.</summary>
[BinSerializable("296453f4-0363-4013-94b3-67303b4b36e4")]
[JsonConverter(typeof(UpgradePriceListConverter))]
public sealed class UpgradePriceList : PresetList<UpgradePriceLevel>
{
    public UpgradePriceList()
    {
    }

    public UpgradePriceList(long presetRef)
        : base(presetRef)
    {
    }

    public UpgradePriceList(UpgradePriceLevel[]? arrayVal)
        : base(arrayVal)
    {
    }

    /// <summary>
    /// A preset without prices gives an empty array, while an unknown PresetRef throws.
    /// </summary>
    protected override UpgradePriceLevel[] FindPreset(IGameData data) =>
        data.UpgradePricePresets.TryGetValue(PresetRef, out var preset)
            ? preset.UpgradePrices?.ItemsList ?? []
            : throw new InvalidOperationException($"Upgarde ability preset #{PresetRef} does not found in json files!");
}
