using OrvikClient.Collection;
using OrvikClient.UI.Core;

namespace OrvikClient.Eggs;

/// <summary>Where eggs hatch.</summary>
public sealed class IncubatorWindow : PopupWindow
{
    public sealed class WindowArgs : BaseWindowArgs
    {
        public Action? OnClosed { get; set; }
    }
}
