using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace OrvikClient.Catching;

/// <summary>The creature was caught.</summary>
public sealed class CatchWinWindow : PopupWindow
{
    public sealed class WindowArgs : BaseWindowArgs
    {
        public long DataRef { get; set; }

        public RewardList? Rewards { get; set; }

        public bool IsExorcism { get; set; }

        public bool IsFirstCreatureInCollection { get; set; }

        public bool IsVideoRewardAvailable { get; set; }

        public bool IsEnabledGoToCollection { get; set; }
    }
}
