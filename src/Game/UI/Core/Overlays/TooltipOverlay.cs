using OrvikClient.Helpers;
using OrvikClient.UI.Controls;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.UI.Core;

/// <summary>One short explanation beside a control that was pressed; it leaves at the next press.</summary>
public sealed class TooltipOverlay : UIOverlay<TooltipOverlay>
{
    private readonly UITooltip tooltip;
    private readonly UIGameActivityTooltip gameActivityTooltip;
    private readonly float animationTime = 0.25f;
    private readonly float clickTooltipTimeoutSec = 1;
    private readonly float clickGameActivityTimeoutSec = 5;

    /// <summary>Kept free at the left and right of the screen, in pixels.</summary>
    private readonly float edgeOffset = 50;

    private float clickTimer = -1;
    private RectNode? currentTooltipRect;

    private bool CanMove => currentTooltipRect != null && !Tween.IsRunning(currentTooltipRect);

    public void ShowTooltip(RectNode? rectTarget, string tooltipTitle, string tooltipDesc) =>
        ShowTooltip(rectTarget, Vector2.Zero, tooltipTitle, tooltipDesc);

    /// <param name="rectTarget">What it points at.</param>
    /// <param name="offset">Moves the tooltip, in units of the canvas.</param>
    /// <param name="tooltipTitle">Ready to be read, as is the description.</param>
    /// <param name="tooltipDesc">What the player learns.</param>
    public void ShowTooltip(RectNode? rectTarget, Vector2 offset, string tooltipTitle, string tooltipDesc)
    {
        Show(tooltip);
        tooltip.SetTitle(tooltipTitle);
        tooltip.SetInfo(tooltipDesc);
        tooltip.Owner.RecursiveUpdateLayout();
        if (rectTarget != null)
            Place(tooltip.Rect, rectTarget, offset);
        ShowingScale();
    }

    public void ShowTooltipByLocKey(RectNode? rectTarget, LocKey titleLocKey, LocKey descLocKey, params TagReplacement[]? tags) =>
        ShowTooltipByLocKey(rectTarget, Vector2.Zero, titleLocKey, descLocKey, tags);

    public void ShowTooltipByLocKey(RectNode? rectTarget, Vector2 offset, LocKey titleLocKey, LocKey descLocKey, params TagReplacement[]? tags) =>
        ShowTooltip(rectTarget, offset, Localizer.Get(titleLocKey), Localizer.Get(descLocKey, tags));

    /// <summary>A banner that leads to something to do; it leaves by itself.</summary>
    /// <param name="gameActivityType">What there is to do.</param>
    /// <param name="hideOnClick">A press takes it away as well.</param>
    /// <param name="onClickOverride">What a press does instead of going there.</param>
    public void ShowGameActivityTooltip(UIGameActivityTooltip.GameActivityType gameActivityType, bool hideOnClick = false, Action? onClickOverride = null)
    {
        Show(gameActivityTooltip);
        gameActivityTooltip.Init(gameActivityType, hideOnClick ? HideTooltips + onClickOverride : onClickOverride);
        ShowingScale();
    }

    /// <summary>Takes any tooltip away at once.</summary>
    public void HideTooltips()
    {
        if (currentTooltipRect != null)
            Tween.Kill(currentTooltipRect);
        currentTooltipRect = null;
        tooltip.Owner.SetActive(false);
        gameActivityTooltip.Owner.SetActive(false);
        clickTimer = -1;
    }

    public void ShowingScale()
    {
        if (!CanMove)
            return;
        currentTooltipRect!.LocalScale = new Vector3(0, 0, 1);
        currentTooltipRect.ScaleTo(1, animationTime).Unscaled();
    }

    public void HidingScale()
    {
        if (CanMove)
            currentTooltipRect!.ScaleTo(0, animationTime).Unscaled().Then(HideTooltips);
    }

    public override void OnShow(ShowOverlayArgs? args)
    {
    }

    public override void OnHide(HideOverlayArgs? args)
    {
    }

    public override void Clear()
    {
    }

    public override UiProcessState OnBackButtonPressed()
    {
        HidingScale();
        return UiProcessState.None;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        HideTooltips();
        Engine.Screen.Resized += HideTooltips;
    }

    protected override void OnDestroy()
    {
        Engine.Screen.Resized -= HideTooltips;
        base.OnDestroy();
    }

    protected override void OnStart()
    {
        if (WindowManager.S is not { } manager)
            return;
        manager.OnAfterWindowOpened += _ => HideTooltips();
        manager.OnWindowClosed += _ => HideTooltips();
    }

    protected override void OnUpdate()
    {
        if (currentTooltipRect == null)
            return;
        if (clickTimer >= 0)
            clickTimer -= Frame.Delta;
        if (clickTimer >= 0)
            return;
        bool isPlain = tooltip.Owner.ActiveSelf;
        if (isPlain && !WindowManager.IsUserAnytherePressed())
            return;
        HidingScale();
        clickTimer = isPlain ? clickTooltipTimeoutSec : clickGameActivityTimeoutSec;
    }

    private void Show(Component shown)
    {
        HideTooltips();
        currentTooltipRect = shown.Rect;
        shown.Owner.SetActive(true);
    }

    /// <summary>Below what stands in the upper half of the screen and above what stands in the lower one, within the screen's width.</summary>
    private void Place(RectNode shown, RectNode target, Vector2 offset)
    {
        var canvas = WindowManager.S.UICanvasScaler;
        float scale = canvas.Scale;
        var screen = Engine.Screen.Size;
        var place = canvas.ToPixels(new Vector2(target.Position.X, target.Position.Y));
        bool hangs = place.Y >= (int)screen.Y / 2;
        shown.Pivot = new Vector2(0.5f, hangs ? 1 : 0);
        place.Y += scale * target.Size.Y * (hangs ? -1 : 1);
        float half = scale * shown.Size.X / 2;
        if (place.X - half < 0)
            place.X = half + edgeOffset;
        else if (place.X + half > screen.X)
            place.X = screen.X - half - edgeOffset;
        var world = canvas.FromPixels(place) + offset;
        shown.Position = new Vector3(world, 0);
    }
}
