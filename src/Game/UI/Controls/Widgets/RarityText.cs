using OrvikClient.Data;
using RuvAzor.Data;

namespace OrvikClient.UI.Controls;

/// <summary>The name of a rarity in its colour.</summary>
public sealed class RarityText : Component
{
    private Text? text;

    public CreatureRarityType Rarity
    {
        set
        {
            text ??= GetComponent<Text>();
            if (text == null || GlobalSettings.S.LoadParameters(value) is not { } parameters)
                return;
            text.Color = parameters.rarityTextColor;
            text.Value = parameters.LocName;
        }
    }
}
