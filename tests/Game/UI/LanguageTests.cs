using System.Text.RegularExpressions;
using GameTests.Map;
using OrvikClient.App;
using OrvikClient.Arena;
using OrvikClient.Bag;
using OrvikClient.Collection;
using OrvikClient.Gifts;
using OrvikClient.MainScreen;
using OrvikClient.News;
using OrvikClient.Shop;
using OrvikClient.Tasks;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace GameTests.UI;

public partial class LanguageTests
{
    /// <summary>Frames until a window has come and filled its lists.</summary>
    private const int Opening = 8;

    private static readonly Func<BaseWindow>[] Windows =
    [
        () => WindowManager.S.PushWindow<BannerEventWindow>(new BannerWindow.WindowArgs { Type = BannerWindow.BannerType.Halloween, NewsItemCtx = Notice }),
        () => WindowManager.S.PushWindow<UpdateNoticeWindow>(new UpdateNoticeWindow.WindowArgs { NewsItemCtx = Notice }),
        () => WindowManager.S.PushWindow<UpdatingGameRewardWindow>(new UpdatingGameRewardWindow.WindowArgs { NewsItemCtx = Notice }),
        () => WindowManager.S.PushWindow<CreatureInfoWindow>(
            new CreatureInfoWindow.WindowArgs { Model = new PlayerCreatureInfoModel(StaticData.S.Creatures.Values.First(), isUpgradesEnabled: true) }),
        () => WindowManager.S.PushWindow<NewsWindow>(),
        () => WindowManager.S.PushWindow<ContractInfoWindow>(),
        () => WindowManager.S.PushWindow<DailyBonusWindow>(),
        () => WindowManager.S.PushWindow<QuestsWindow>(),
        () => WindowManager.S.PushWindow<InventoryWindow>(),
        () => WindowManager.S.PushWindow<ShopWindow>(),
        () => WindowManager.S.PushWindow<ArenaWindow>(),
        () => WindowManager.S.PushWindow<TeamEditingWindow>(),
    ];

    private static NewsItemCtx Notice => NewsItemCtx.Describe(
        NewsController.NewsType.NewsAnnouncement,
        default,
        new UpdateNoticeInfo { Id = 2, PrefabName = "NewsAnnouncement", EnglishTitle = "Hello", RussianTitle = "Привет" });

    [Fact]
    public void An_open_window_reads_in_another_language_as_if_it_was_opened_in_it() => MapGame.Run(map =>
    {
        foreach (var open in Windows)
        {
            GameManager.S.Language = LocLanguage.EN;
            var window = open();
            string[] english = Read(window);
            GameManager.S.Language = LocLanguage.RU;
            string[] translated = Read(window);
            WindowManager.S.PopWindow();
            map.Stage.Frames(Opening);
            Assert.Equal(Read(open()), translated);
            Assert.NotEqual(english, translated);
            WindowManager.S.PopWindow();
            map.Stage.Frames(Opening);
        }

        string[] Read(BaseWindow window)
        {
            map.Stage.Frames(Opening);
            return [.. window.Owner.GetComponentsInChildren<Text>().Select(x => Numbers.Replace(x.Shown, "#"))];
        }
    });

    /// <summary>They count down meanwhile.</summary>
    [GeneratedRegex(@"\d+")]
    private static partial Regex Numbers { get; }
}
