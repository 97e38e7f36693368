using OrvikClient.App;
using OrvikClient.Map;
using OrvikClient.MapUI;
using OrvikClient.UI.Core;

namespace OrvikClient.MainScreen;

/// <summary>The map's interface, below every other window.</summary>
public sealed class MainWindow : BaseWindow
{
    public readonly SearchCreatureButton? searchCreature;

    public enum BannerType
    {
        MapLoading = 0,
        CreaturesUpdating = 1,
    }

    /// <summary>From then on the game's events are applied.</summary>
    public bool GameFullyLoaded { get; private set; }

    /// <summary>Switches between walking by tapping and following the device.</summary>
    public Component? GPSLinkButton => null;

    public Component? InventoryButton => null;

    /// <summary>The map can be seen.</summary>
    public void ReportLoadCompleted() => GameFullyLoaded = true;

    /// <summary>Shows or hides everything that lies over the map.</summary>
    public void EnableMapUI(bool v)
    {
    }

    /// <summary>The player does something: he needs no hint what to do.</summary>
    public void ResetIdleTimer()
    {
    }

    public void ShowMapLoadingBanner(BannerType type, bool instant)
    {
    }

    public void HideMapLoadingBanner()
    {
    }

    /// <summary>Tells of the thing that the camera has come near to.</summary>
    /// <param name="distance">Metres from the player.</param>
    public void ShowMapInfoPanel(PlacePoint? placePoint, int distance)
    {
    }

    public void OnAfterZoomInMapInfoPanel(PlacePoint placePoint)
    {
    }

    public void OnBeforeZoomOutMapInfoPanel()
    {
    }

    /// <summary>The camera leaves the thing, and its panel goes.</summary>
    /// <param name="instant">Without a flight.</param>
    /// <param name="resumeUserEvents">Afterwards the player may hear of news and offers.</param>
    public void HideMapInfoPanel(bool instant, bool resumeUserEvents)
    {
    }

    /// <summary>The player closes the panel; while a creature is being caught automatically, he can't.</summary>
    public void CloseMapInfoPanel()
    {
    }

    public override void OnBackButtonPressed()
    {
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public GlobalMapDesc? GlobalMapDesc { get; set; }
    }
}
