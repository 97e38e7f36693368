using OrvikClient.Logic;
using OrvikClient.UI.Core;

namespace OrvikClient.Profile;

/// <summary>What everybody may know of a player.</summary>
public sealed class ProfileWindow : PopupWindow
{
    public sealed class WindowArgs : BaseWindowArgs
    {
        public required ProfileShortInfo Profile { get; init; }
    }
}
