namespace OrvikClient.Collection;

/// <summary>Names the order of a list and goes through all there are.</summary>
public sealed class CollectionSortButton : Component
{
    private readonly Text lbSortType;

    /// <summary>One for each order.</summary>
    private readonly string[] collectionSortTexts = ["byLevelText", "byRarityText"];

    private int sortTypeIndex;

    public CollectionWindowBase.SortMode SwitchToNextMode()
    {
        sortTypeIndex = (sortTypeIndex + 1) % Enum.GetValues<CollectionWindowBase.SortMode>().Length;
        SetText(sortTypeIndex);
        return (CollectionWindowBase.SortMode)sortTypeIndex;
    }

    public void SetText(int index) => lbSortType.Value = $"@{collectionSortTexts[index]}";

    protected override void OnCreate()
    {
        sortTypeIndex = 0;
        SetText(sortTypeIndex);
    }
}
