using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace OrvikClient.Shop;

/// <summary>The player has reached a level.</summary>
public sealed class NewLevelWindow : BaseWindow
{
    public override void OnBackButtonPressed()
    {
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public int Level { get; set; }

        public RewardList? Rewards { get; set; }

        public PlayerImprovementType PlayerImprovementType { get; set; }
    }
}
