using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace OrvikClient.Shop;

/// <summary>Shows what the player has got.</summary>
public sealed class GainRewardWindow : BaseWindow
{
    public override void OnBackButtonPressed()
    {
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public RewardList? Rewards { get; set; }

        public bool IsVideoAdsRewardBonusEnabled { get; set; }

        public bool CanActivateNow { get; set; }
    }
}
