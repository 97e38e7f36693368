using OrvikClient.MainScreen;
using OrvikClient.UI.Core;

namespace OrvikClient.Collection;

/// <summary>All creatures, those that the player has and those that he has yet to find.</summary>
public sealed class CreaturesCollectionWindow : BaseWindow, ITopPanelHider
{
    public bool ShowTopPanel => true;

    public bool ShowButtonsPanel => true;

    public override void OnBackButtonPressed()
    {
    }
}
