using OrvikClient.UI.Core;

namespace OrvikClient.Profile;

/// <summary>Sound, controls, language and the like.</summary>
public sealed class SettingsWindow : PopupWindow
{
    public sealed class WindowArgs : BaseWindowArgs
    {
        public bool ShowARButton { get; set; }

        public bool DisableCatchButton { get; set; }
    }
}
