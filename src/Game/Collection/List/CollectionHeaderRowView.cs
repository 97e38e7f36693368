using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;

namespace OrvikClient.Collection;

/// <summary>The heading of a list of creatures, with the button that sorts it.</summary>
public sealed class CollectionHeaderRowView : ListHeaderView
{
    private readonly CollectionSortButton sortButton;

    public void OnSortButtonClick()
    {
        if (WindowManager.S.GetWindow<CollectionWindowBase>() is not { } window)
            return;
        window.CollectionSortMode = sortButton.SwitchToNextMode();
        window.UpdateItems(fullUpdate: false);
    }
}
