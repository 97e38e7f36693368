using OrvikClient.Bag;
using OrvikClient.Data;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.News;
using OrvikClient.Platform;
using OrvikClient.Shop;
using OrvikClient.Tasks;
using OrvikClient.UI.Core;
using RuvAzor.Host;

namespace OrvikClient.MainScreen;

/// <summary>Presents something of the game with a picture, a few words, and a button that leads there.</summary>
public class BannerWindow : PopupWindow, IGameEventQueueBlocker
{
    private readonly BannerInfo[] banners = [];
    private readonly SceneObject pContent;
    private readonly RawImage image;
    private readonly Text lbHeader;
    private readonly Text lbMessage;
    private readonly ButtonPlace btContinue;
    private readonly SceneObject pFullScreenContent;
    private readonly RawImage fullScreenBanner;
    private readonly Text lbFullscreenMessage;
    private readonly SceneObject? btClose;

    public enum BannerType
    {
        StartingGame = 0,
        Collection = 1,
        Arena = 2,
        Quests = 3,
        Campaign = 4,
        DuskWorld = 5,
        Halloween = 6,
        Shop = 7,
        TutorialEnd = 8,
        CreaturesExchange = 9,
        AutoCatching = 10,
        Exorcism = 11,
        Incubator = 12,
    }

    public bool IsEventBlocked => true;

    private BannerType Type => Args<WindowArgs>()?.Type ?? default;

    public void OnContinueClick()
    {
        base.OnCloseClick();
        if (MetricaKeys.GetBannerEvents(Type) is { } events)
            Track(events.bannerClicked);
        switch (Type)
        {
            case BannerType.Incubator:
                WindowManager.S.PushWindowOnce<InventoryWindow>(InventoryWindow.WindowArgs.ForIncubator);
                break;
            case BannerType.Quests:
                WindowManager.S.PushWindowOnce<QuestsWindow>();
                break;
            case BannerType.DuskWorld:
                TopPanelOverlay.S.ShowMapSelect();
                break;
            default:
                if (GetInfo(Type) is { activateButton: true } info)
                    TopPanelOverlay.S.SwitchToWindowMode(info.buttonMode);
                break;
        }

        Args<WindowArgs>()?.OnClosed?.Invoke();
    }

    public override void OnCloseClick()
    {
        base.OnCloseClick();
        if (GetInfo(Type) is { activateButton: true })
            TopPanelOverlay.S.SetActiveButton(TopPanelOverlay.S.WindowMode);
        Args<WindowArgs>()?.OnClosed?.Invoke();
    }

    public override void OnBackButtonPressed()
    {
        if (GetInfo(Type) is not { activateButton: true })
            OnCloseClick();
    }

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        if (Args<WindowArgs>() == null || GetInfo(Type) is not { } info)
        {
            ClosePopupWindow();
            return;
        }

        pContent.SetActive(!info.isFullScreen);
        pFullScreenContent.SetActive(info.isFullScreen);
        (info.isFullScreen ? fullScreenBanner : image).Texture = GlobalSettings.S.LoadBannerTexture(info.imageName);
        ShowTexts(info);
        btClose?.SetActive(!info.isFullScreen && Type is not (BannerType.StartingGame or BannerType.Shop));
        if (Type == BannerType.Shop)
            ShopWindow.ResumeUserEventsProcessingOnClosure = true;
        if (MetricaKeys.GetBannerEvents(Type) is { } events)
            Track(events.bannerOpened);
        if (info.activateButton)
            TopPanelOverlay.S.SetActiveButton(info.buttonMode);
        Owner.RecursiveUpdateLayout();
    }

    protected override void OnLanguageChanged()
    {
        if (GetInfo(Type) is { } info)
            ShowTexts(info);
    }

    protected override void OnBeforeHide()
    {
        base.OnBeforeHide();
        image.Texture = fullScreenBanner.Texture = null;
    }

    private static void Track(MetricaKey key) => AnalyticsController.TrackEvent(key, new AnalyticsParam(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level));

    private void ShowTexts(BannerInfo info)
    {
        var news = Args<WindowArgs>()?.NewsItemCtx?.Translate();
        lbHeader.Value = news?.Title ?? Localizer.Get(info.title);
        lbMessage.Value = lbFullscreenMessage.Value = news?.desc ?? Localizer.Get(info.message);
        btContinue.Text = Localizer.Get(info.buttonText);
    }

    private BannerInfo? GetInfo(BannerType t)
    {
        var info = Array.Find(banners, x => x.type == t);
        if (info == null)
            Log.LogError($"banner info not found for type {t}");
        return info;
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public BannerType Type { get; set; }

        /// <summary>Its title and text stand in place of the banner's own.</summary>
        public NewsItemCtx? NewsItemCtx { get; set; }

        /// <summary>The player has closed it.</summary>
        public Action? OnClosed { get; set; }
    }
}
