using OrvikClient.UI.Core;

namespace OrvikClient.Battle;

/// <summary>What the victories among gladiators have brought.</summary>
public sealed class GladiatorArenaRewardWindow : BaseWindow
{
    public override void OnBackButtonPressed()
    {
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public string TitleText { get; set; } = "";

        public string ConfirmText { get; set; } = "";

        public int GladiatorPoints { get; set; }
    }
}
