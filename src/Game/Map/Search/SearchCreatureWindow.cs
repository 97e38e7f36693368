using OrvikClient.Collection;
using OrvikClient.UI.Core;

namespace OrvikClient.Map;

/// <summary>Lets the player choose a creature to look for.</summary>
public sealed class SearchCreatureWindow : PopupWindow
{
    public sealed class WindowArgs : BaseWindowArgs
    {
        /// <summary>Seconds left of the search that runs; below 0 when none does.</summary>
        public float SearchCreatureTimerSec { get; set; }
    }
}
