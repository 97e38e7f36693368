using RuvAzor.Data;

namespace OrvikClient.UI.Controls;

/// <summary>What a new level brings the player.</summary>
public sealed class PlayerImprovementInfoText : IAsset
{
    public LocKey infoTitle { get; set; }

    public PlayerImprovementType playerImprType { get; set; }

    public LocKey infoText { get; set; }

    public LocKey infoTextAdding { get; set; }
}
