using OrvikClient.Helpers;
using RuvAzor.Data;

namespace OrvikClient.Catching;

/// <summary>One element on the <see cref="CatchMagicSpinner"/>.</summary>
public sealed class MagicSpinnerButton : Component, IPointerTarget
{
    private readonly SceneObject viewActive;
    private readonly SceneObject viewNormal;
    private readonly PulseColor pulseAnim;

    [NotCopied]
    private CatchMagicSpinner spinner;

    public MagicElementsType magicType { get; private set; }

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

    /// <summary>It is the one that the wand shoots now.</summary>
    public void SetPressed(bool v)
    {
        viewActive.SetActive(v);
        viewNormal.SetActive(!v);
    }

    /// <summary>The creature's weak point wants it.</summary>
    public void SetRequired(bool v)
    {
        pulseAnim.Owner.SetActive(v);
        pulseAnim.IsPlaying = v;
    }
}
