using OrvikClient.UI.Core;

namespace OrvikClient.Catching;

/// <summary>The creature has got away.</summary>
public sealed class CatchLoseWindow : PopupWindow
{
    public sealed class WindowArgs : BaseWindowArgs
    {
        public long DataRef { get; set; }

        public bool IsAutoCatching { get; set; }

        public bool CanReplay { get; set; }

        public bool VideoAdsViewed { get; set; }
    }
}
