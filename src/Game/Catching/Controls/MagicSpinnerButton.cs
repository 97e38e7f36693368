using OrvikClient.Helpers;

namespace OrvikClient.Catching;

/// <summary>One element on the <see cref="CatchMagicSpinner"/>.</summary>
public sealed class MagicSpinnerButton : MagicButtonView, IPointerTarget
{
    [NotCopied]
    private CatchMagicSpinner spinner;

    /// <summary>How far the wheel is turned when the element is in front.</summary>
    public int angle { get; private set; }

    /// <summary>Its place on the wheel.</summary>
    public Node refPoint { get; private set; }

    public bool Wants(PointerEventKind kind) => kind is PointerEventKind.Down or PointerEventKind.Up;

    public void OnPointer(PointerEventKind kind, PointerData data)
    {
        if (kind == PointerEventKind.Down)
            spinner.OnActionBegin(magicType);
        else
            spinner.OnActionEnd();
    }

    protected override void OnCreate() => spinner = Node.GetComponentInParent<CatchMagicSpinner>()!;
}
