using OrvikClient.MainScreen;
using OrvikClient.UI.Core;

namespace OrvikClient.Arena;

/// <summary>Battles against other players.</summary>
public sealed partial class ArenaWindow : BaseWindow, ITopPanelHider
{
    public bool ShowTopPanel => true;

    public bool ShowButtonsPanel => true;

    public override void OnBackButtonPressed()
    {
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        /// <summary>A battle among gladiators starts at once.</summary>
        public bool AutoStartGladiatorArenaBattle { get; set; }
    }
}
