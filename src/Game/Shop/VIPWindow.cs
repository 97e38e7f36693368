using OrvikClient.UI.Core;
using RuvAzor.Data.Shop;

namespace OrvikClient.Shop;

/// <summary>Offers to be a VIP.</summary>
public sealed class VIPWindow : PopupWindow
{
    /// <summary>What has led here.</summary>
    public enum SourceTypes
    {
        None = 0,
        ShopOffer = 1,
        VIPChest = 2,
        News = 3,
        DailyReward = 4,
        VIPBanner = 5,
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public SingleItemData? Data { get; set; }

        public SourceTypes Source { get; set; }
    }
}
