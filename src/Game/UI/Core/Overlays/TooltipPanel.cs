using RuvAzor.Data;

namespace OrvikClient.UI.Core;

/// <summary>Explains a control when it is clicked.</summary>
public sealed class TooltipPanel : Component, IPointerTarget
{
    private readonly LocKey titleLocKey;
    private readonly LocKey descLocKey;

    /// <summary>What the tooltip points at; the object itself unless another one is named.</summary>
    public RectNode? Target { get; set; }

    public bool Wants(PointerEventKind kind) => kind == PointerEventKind.Click;

    public void OnPointer(PointerEventKind kind, PointerData data) => OnPointerClick();

    public void OnPointerClick() =>
        WindowManager.S.ShowOverlay<TooltipOverlay>()?.ShowTooltipByLocKey(Target ?? Rect, titleLocKey, descLocKey);
}
