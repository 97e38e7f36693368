using OrvikClient.Data;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace OrvikClient.MainScreen;

/// <summary>The buttons that lead to the main screens. The present one is lit, and a close button can take its place.</summary>
public sealed class MainMenuButtonsController : Component
{
    private static readonly LogCat Log = new("UI");

    private readonly UIButtonTab btMap;
    private readonly UIButtonTab btShop;
    private readonly UIButtonTab btCreatures;
    private readonly UIButtonTab btArena;
    private readonly UIButtonTab btCampaign;
    private readonly ButtonPlace btCloseBig;
    private readonly ButtonPlace btCloseSmall;
    private readonly BadgeView? creatureCollectionBadge;
    private readonly BadgeView? shopBadge;
    private readonly BadgeView? mapBadge;

    public enum CloseButtonType
    {
        Small = 0,
        Big = 1,
    }

    public TopPanelOverlay Parent { get; set; }

    /// <summary>Whose place a close button has taken.</summary>
    [NotCopied]
    public MainWindowModeType? CloseButtonPlace { get; private set; }

    private IEnumerable<(MainWindowModeType Mode, UIButtonTab Button)> MainWindowButtons =>
    [
        (MainWindowModeType.Map, btMap), (MainWindowModeType.Shop, btShop), (MainWindowModeType.Creatures, btCreatures),
        (MainWindowModeType.Arena, btArena), (MainWindowModeType.Campaign, btCampaign),
    ];

    public void SetActiveButton(MainWindowModeType buttonType)
    {
        foreach (var (mode, button) in MainWindowButtons)
            button.Highlight(mode == KeyOf(buttonType));
    }

    /// <summary>Replaces all buttons by a small one, or one of them by a big one.</summary>
    public void ShowCloseButton(MainWindowModeType buttonType, CloseButtonType closeButtonType)
    {
        var key = KeyOf(buttonType);
        CloseButtonPlace = key;
        bool isBig = closeButtonType == CloseButtonType.Big;
        foreach (var (mode, button) in MainWindowButtons)
            button.Owner.SetActive(isBig && mode != key);
        if (GetButtonRectTransform(isBig ? key : MainWindowModeType.Map) is not { } place)
        {
            Log.LogError($"Active button not found: {key}");
            return;
        }

        var shown = isBig ? btCloseBig : btCloseSmall;
        shown.Owner.SetActive(true);
        shown.Node.Position = place.Position;
    }

    public void HideCloseButton()
    {
        foreach (var (_, button) in MainWindowButtons)
            button.Owner.SetActive(true);
        btCloseBig.Owner.SetActive(false);
        btCloseSmall.Owner.SetActive(false);
        CloseButtonPlace = null;
    }

    public void UpdateCollectionBadge(bool v) => creatureCollectionBadge?.UpdateView(v);

    public void UpdateShopBadge(bool v) => shopBadge?.UpdateView(v);

    public void UpdateMapBadge(bool v) => mapBadge?.UpdateView(v);

    public RectNode? GetHintPlace(TutorialHintType t) => t switch
    {
        TutorialHintType.MapArena => GetButtonRectTransform(MainWindowModeType.Arena),
        TutorialHintType.MapCollection => GetButtonRectTransform(MainWindowModeType.Creatures),
        _ => null,
    };

    /// <summary>None for a mode without a button of its own.</summary>
    public RectNode? GetButtonRectTransform(MainWindowModeType buttonType) => MainWindowButtons.FirstOrDefault(x => x.Mode == buttonType).Button?.Rect;

    /// <summary>Pressed on the map, the map's button leads to the choice between the worlds.</summary>
    public void OnMapButtonClick()
    {
        if (Parent.WindowMode == MainWindowModeType.Map && WindowManager.S.IsTopWindow<MainWindow>())
            Parent.ShowMapSelect();
        else
            Parent.SwitchToWindowMode(MainWindowModeType.Map);
    }

    public void OnShopButtonClick() => Parent.SwitchToWindowMode(MainWindowModeType.Shop);

    public void OnCreaturesButtonClick() => Parent.SwitchToWindowMode(MainWindowModeType.Creatures);

    public void OnArenaButtonClick() => Parent.SwitchToWindowMode(MainWindowModeType.Arena);

    public void OnCampaignButtonClick() => Parent.SwitchToWindowMode(MainWindowModeType.Campaign);

    public void OnCloseClick() => Parent.OnCloseClick();

    protected override void OnStart()
    {
        if (CloseButtonPlace == null)
            HideCloseButton();
    }

    /// <summary>Battles among gladiators belong to the arena.</summary>
    private static MainWindowModeType KeyOf(MainWindowModeType mode) => mode == MainWindowModeType.ArenaGladiatorBattle ? MainWindowModeType.Arena : mode;
}
