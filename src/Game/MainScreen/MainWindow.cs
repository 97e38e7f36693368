using OrvikClient.App;
using OrvikClient.UI.Core;

namespace OrvikClient.MainScreen;

/// <summary>The map's interface, below every other window.</summary>
public sealed class MainWindow : BaseWindow
{
    /// <summary>From then on the game's events are applied.</summary>
    public bool GameFullyLoaded { get; private set; }

    /// <summary>The map can be seen.</summary>
    public void ReportLoadCompleted() => GameFullyLoaded = true;

    public override void OnBackButtonPressed()
    {
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public GlobalMapDesc? GlobalMapDesc { get; set; }
    }
}
