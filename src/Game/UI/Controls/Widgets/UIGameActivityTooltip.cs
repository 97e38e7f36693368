using OrvikClient.Data;
using OrvikClient.MainScreen;
using RuvAzor.Host;

namespace OrvikClient.UI.Controls;

/// <summary>A banner that tells of something to do and leads there.</summary>
public sealed class UIGameActivityTooltip : Component
{
    private readonly Text? lbTooltipTitle;
    private readonly Text? lbTooltipInfo;
    private readonly RawImage bg;
    private GameActivityType currentGameActivityType;
    private MainWindowModeType mainWindowModeType;

    [NotCopied]
    private Action? onClickOverride;

    public enum GameActivityType
    {
        GameActivityArena = 0,
        GameActivityCampaign = 1,
        GameActivityMapTeleport = 2,
    }

    public RectNode RectTr => Rect;

    /// <param name="gameActivityType">What there is to do.</param>
    /// <param name="onClickOverride">Happens at a click instead of going there.</param>
    public void Init(GameActivityType gameActivityType, Action? onClickOverride)
    {
        (currentGameActivityType, this.onClickOverride) = (gameActivityType, onClickOverride);
        if (GlobalSettings.S.LoadGameActivityParams(currentGameActivityType.ToString()) is not { } parameters)
            return;
        lbTooltipTitle?.Color = parameters.titleColor;
        lbTooltipTitle?.Value = Localizer.Get(parameters.titleKey);
        lbTooltipInfo?.Value = Localizer.Get(parameters.infoKey);
        bg.Texture = parameters.bannerImage is { } name ? Engine.Resources.Load<Texture>(name) : null;
        mainWindowModeType = parameters.mainWindowModeType;
    }

    public void OnClick()
    {
        if (onClickOverride != null)
            onClickOverride();
        else
            TopPanelOverlay.S?.SwitchToWindowMode(mainWindowModeType);
    }
}
