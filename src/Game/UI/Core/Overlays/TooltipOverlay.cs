using OrvikClient.UI.Controls;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.UI.Core;

/// <summary>One short explanation beside a control that was pressed; it leaves at the next press.</summary>
public sealed class TooltipOverlay : UIOverlay<TooltipOverlay>
{
    public void ShowTooltip(RectNode? rectTarget, string tooltipTitle, string tooltipDesc) =>
        ShowTooltip(rectTarget, Vector2.Zero, tooltipTitle, tooltipDesc);

    /// <param name="offset">Moves the tooltip, in units of the canvas.</param>
    public void ShowTooltip(RectNode? rectTarget, Vector2 offset, string tooltipTitle, string tooltipDesc)
    {
    }

    public void ShowTooltipByLocKey(RectNode? rectTarget, LocKey titleLocKey, LocKey descLocKey, params TagReplacement[]? tags) =>
        ShowTooltipByLocKey(rectTarget, Vector2.Zero, titleLocKey, descLocKey, tags);

    public void ShowTooltipByLocKey(RectNode? rectTarget, Vector2 offset, LocKey titleLocKey, LocKey descLocKey, params TagReplacement[]? tags) =>
        ShowTooltip(rectTarget, offset, Localizer.Get(titleLocKey), Localizer.Get(descLocKey, tags));

    /// <summary>A banner that leads to something to do; it leaves by itself.</summary>
    /// <param name="onClickOverride">What a press does instead of going there.</param>
    public void ShowGameActivityTooltip(UIGameActivityTooltip.GameActivityType gameActivityType, bool hideOnClick = false, Action? onClickOverride = null)
    {
    }

    /// <summary>Takes any tooltip away at once.</summary>
    public void HideTooltips()
    {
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

    public override UiProcessState OnBackButtonPressed() => UiProcessState.None;
}
