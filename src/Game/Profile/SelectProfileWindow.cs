using OrvikClient.Logic;
using OrvikClient.UI.Core;
using RuvAzor.Host;

namespace OrvikClient.Profile;

/// <summary>Lets the player choose between the profile on this computer and the lobby's.</summary>
public sealed class SelectProfileWindow : BaseWindow
{
    public override void OnBackButtonPressed()
    {
        // The choice has to be made.
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public ProfileSelectInfo? LocalProfile { get; set; }

        public ProfileSelectInfo? RemoteProfile { get; set; }

        public long ServerPlayerId { get; set; }

        /// <summary>Set when the window closes.</summary>
        public ProfileSelectResult Result { get; set; }
    }
}
