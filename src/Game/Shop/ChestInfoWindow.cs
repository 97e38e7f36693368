using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace OrvikClient.Shop;

/// <summary>What a chest or a victory may bring.</summary>
public sealed class ChestInfoWindow : PopupWindow
{
    public sealed class WindowArgs : BaseWindowArgs
    {
        public IRewardData[]? Rewards { get; set; }

        public string Title { get; set; } = "";

        public string? Info { get; set; }
    }
}
