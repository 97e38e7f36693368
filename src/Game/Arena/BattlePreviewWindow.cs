using OrvikClient.Logic;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace OrvikClient.Arena;

/// <summary>Both sides of a battle before it starts.</summary>
public sealed class BattlePreviewWindow : PopupWindow
{
    public sealed class WindowArgs : BaseWindowArgs
    {
        public string Title { get; set; } = "";

        public BattleType BattleType { get; set; }

        public BattleArenaModeType BattleArenaModeType { get; set; }

        public BattleDesc? BattleDesc { get; set; }

        public RewardDataList? Rewards { get; set; }

        public bool AllowOpponentChanging { get; set; }
    }
}
