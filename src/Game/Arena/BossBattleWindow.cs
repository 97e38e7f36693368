using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Arena;

/// <summary>A boss with its team; the battle starts here.</summary>
public sealed class BossBattleWindow : PopupWindow
{
    public enum Modes
    {
        Battle = 0,

        /// <summary>To read only.</summary>
        Info = 1,
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public BattleType BattleType { get; set; }

        public Modes Mode { get; set; }

        public BossData? Data { get; set; }

        /// <summary>The boss on the map, or the place behind which it waits.</summary>
        public MapItemInfo? MapItemInfo { get; set; }

        public PointOfInterestType? POIType { get; set; }
    }
}
