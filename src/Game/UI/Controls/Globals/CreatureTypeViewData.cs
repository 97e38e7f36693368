using RuvAzor.Data;

namespace OrvikClient.UI.Controls;

/// <summary>How a creature type is shown.</summary>
public sealed class CreatureTypeViewData : IAsset
{
    public CreatureType creatureType { get; set; }

    public Color textColor { get; set; } = Color.White;

    /// <summary>An icon of the theme.</summary>
    public string icon { get; set; } = "";
}
