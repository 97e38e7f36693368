using RuvAzor.Data;

namespace OrvikClient.UI.Controls;

/// <summary>How a kind of task is shown.</summary>
public sealed class QuestViewData : IAsset
{
    public QuestType questType { get; set; }

    /// <summary>An icon of the theme.</summary>
    public string icon { get; set; } = "";

    public bool isWithArrow { get; set; }
}
