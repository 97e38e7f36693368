using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace OrvikClient.Arena;

/// <summary>Who is best.</summary>
public sealed class LeaderboardsWindow : PopupWindow
{
    public sealed class WindowArgs : BaseWindowArgs
    {
        public bool IsOpenedFromMainWindow { get; set; }

        public LeaderboardTypes Mode { get; set; }
    }
}
