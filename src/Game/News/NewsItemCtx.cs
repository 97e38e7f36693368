using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Platform;
using OrvikClient.Shop;
using OrvikClient.UI.Controls;
using RuvAzor.Data;
using RuvAzor.Data.Shop;
using RuvAzor.Host;
using static OrvikClient.News.NewsController;

namespace OrvikClient.News;

/// <summary>One piece of news, in the player's language. It never changes; where something differs, another one takes its place.</summary>
public sealed record NewsItemCtx : IBannerInfoContext
{
    public required NewsType newsType { get; init; }

    public required DateTime startDate { get; init; }

    public Texture? BannerImage { get; private init; }

    public Color TitleColor { get; private init; } = Color.White;

    public string Title { get; init; } = "";

    public string Info { get; private init; } = "";

    /// <summary>The whole text, where there is more to read.</summary>
    public string desc { get; private init; } = "";

    /// <summary>What reading it brings.</summary>
    public List<RewardInfo> rewards { get; private init; } = [];

    /// <summary>Of a notice; 0 for everything else.</summary>
    public int newsId { get; private init; }

    /// <summary>The pack or the VIP time on offer.</summary>
    public ShopItemData? offerData { get; private init; }

    /// <summary>The record that it tells of.</summary>
    private object? Subject { get; init; }

    public int TimeSec => offerData is BonusPackData pack && BonusPacksConroller.GetSecondsLeft(pack) is { } seconds ? (int)seconds : 0;

    /// <param name="type">Says what it looks like and where it leads.</param>
    /// <param name="startDate">The moment that it belongs to.</param>
    /// <param name="subject">The record that it tells of, when it has one.</param>
    public static NewsItemCtx Describe(NewsType type, DateTime startDate, object? subject)
    {
        var language = GameManager.S.Language;
        var looks = GlobalSettings.S.LoadNewsParams(type.ToString());
        var item = new NewsItemCtx
        {
            newsType = type,
            startDate = startDate,
            Subject = subject,
            BannerImage = looks?.bannerImage is { } picture ? Engine.Current.Resources.Load<Texture>(picture) : null,
            TitleColor = looks?.titleColor ?? Color.White,
        };
        return subject switch
        {
            UpdateNoticeInfo notice => item with
            {
                newsId = notice.Id,
                Title = notice.GetTitle(language),
                Info = notice.GetShortDescription(language).ReplaceLineEndings("\n"),
                desc = notice.GetDescription(language).ReplaceLineEndings("\n"),
                rewards = RewardText.Parse(notice.Rewards),
            },
            GameUpdateInfo update => item with
            {
                Title = Localizer.Get(LocKeys.updatingGameBannerTitle),
                Info = update.GetShortDescription(language).ReplaceLineEndings("\n"),
                desc = update.GetText(language).ReplaceLineEndings("\n"),
                rewards = RewardText.Parse(update.Rewards),
            },
            BonusPackData pack => item with
            {
                offerData = pack,
                TitleColor = GlobalSettings.S.ShopPacks[pack]!.titleColor,
                Title = pack.GetTitle(language),
                Info = pack.GetBonusAmount(language),
                desc = pack.GetBonusDescription(language),
            },
            SingleItemData vip => item with { offerData = vip, Title = vip.LocName, Info = Localizer.Get(LocKeys.VIPSaleText) },
            FullDuelistBattleData enemy => item with
            {
                Title = Localizer.Get(LocKeys.enemyAssaultBannerTitle),
                Info = Localizer.Get(LocKeys.enemyAssaultBannerText, LocTag.Name.To(
                    FormatUtils.Colored(UIGlobals.S.assaultingEnemyColor, FormatUtils.Plain(DataProtection.Decrypt(enemy.BaseBattleData.Nickname) ?? "")))),
            },
            _ => item with { Title = Localizer.Get(GetTexts(type).Title), Info = Localizer.Get(GetTexts(type).Info) },
        };
    }

    /// <summary>The same in the language that the player reads now.</summary>
    public NewsItemCtx Translate() => Describe(newsType, startDate, Subject);

    /// <summary>The player has heard of it already, whatever has changed since.</summary>
    public bool IsSameNews(NewsItemCtx x) => (newsType, newsId, offerData?.DataId) == (x.newsType, x.newsId, x.offerData?.DataId);

    private static (LocKey Title, LocKey Info) GetTexts(NewsType type) => type switch
    {
        NewsType.NewsDailyBonus => (LocKeys.dailyBonusBannerTitle, LocKeys.dailyBonusBannerText),
        NewsType.NewsVIP => (LocKeys.VIPDailyReward, LocKeys.VIPSaleText),
        NewsType.NewsAdsPrizeReward or NewsType.NewsAdGiftReward => (LocKeys.adGiftBannerTitle, LocKeys.adGiftBannerText),
        NewsType.NewsLeaderboardReset => (LocKeys.leaderboardResetBannerTitle, LocKeys.leaderboardResetBannerText),
        NewsType.NewsMineShaft => (LocKeys.mineShaftBannerTitle, LocKeys.mineShaftBannerText),
        NewsType.NewsIncubatorFinished => (LocKeys.incubatorFinishedBannerTitle, LocKeys.incubatorFinishedBannerText),
        NewsType.NewsIncubatorSpeedUp => (LocKeys.incubatorSpeedUpBannerTitle, LocKeys.incubatorSpeedUpBannerText),
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };
}
