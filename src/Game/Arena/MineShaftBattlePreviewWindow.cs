using OrvikClient.Logic;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace OrvikClient.Arena;

/// <summary>Who holds a mine shaft, before the battle for it.</summary>
public sealed class MineShaftBattlePreviewWindow : PopupWindow
{
    public sealed class WindowArgs : BaseWindowArgs
    {
        public BattleDesc? BattleDesc { get; set; }

        public MineShaftData? Data { get; set; }
    }
}
