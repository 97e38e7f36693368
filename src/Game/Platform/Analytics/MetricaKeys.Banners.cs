using OrvikClient.MainScreen;

namespace OrvikClient.Platform;

/// <content>Banners that lead somewhere tell when they are opened and clicked.</content>
public static partial class MetricaKeys
{
    private static readonly BannerEvents[] Banners =
    [
        MakeEvents(BannerWindow.BannerType.Collection),
        MakeEvents(BannerWindow.BannerType.Arena),
        MakeEvents(BannerWindow.BannerType.Quests),
        MakeEvents(BannerWindow.BannerType.Campaign),
    ];

    /// <summary>None for banners that nobody counts.</summary>
    public static BannerEvents? GetBannerEvents(BannerWindow.BannerType t) => Array.Find(Banners, x => x.type == t);

    private static BannerEvents MakeEvents(BannerWindow.BannerType type) => new(
        type, new($"Ads Banner Opened: {type}", Category.Gameplay), new($"Ads Banner Clicked: {type}", Category.Gameplay));

    public sealed record BannerEvents(BannerWindow.BannerType type, MetricaKey bannerOpened, MetricaKey bannerClicked);
}
