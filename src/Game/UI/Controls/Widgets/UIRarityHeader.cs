using RuvAzor.Data;

namespace OrvikClient.UI.Controls;

/// <summary>A heading that looks like the rarity of what it names.</summary>
public sealed class UIRarityHeader : Component
{
    private static readonly LogCat Log = new("UI");

    /// <summary>Holds a look for each rarity, of its name.</summary>
    private readonly SceneObject? viewByRarities;

    private readonly Text lbName;

    public void SetView(CreatureRarityType rType)
    {
        if (viewByRarities is not { Node.Children.Count: > 0 })
        {
            Log.LogError("Error! Views by rarities weren't configured");
            return;
        }

        foreach (var view in viewByRarities.Node.Children)
            view.Owner.SetActive(view.Owner.Name == rType.ToString());
    }

    public void SetText(string text) => lbName.Value = text;
}
