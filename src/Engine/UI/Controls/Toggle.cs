namespace SceneEngine;

/// <summary>A switch: the object named <c>on</c> inside it shows when it is on, the one named <c>off</c> when it is not.</summary>
[Element(Value = nameof(IsOn))]
public sealed class Toggle : Button
{
    private bool isOn;

    public event Action<bool>? Changed;

    /// <summary>Setting it tells <see cref="Changed"/> too.</summary>
    public bool IsOn
    {
        get => isOn;
        set
        {
            if (!SetPropertyUtility.SetStruct(ref isOn, value))
                return;
            ShowState();
            Changed?.Invoke(value);
        }
    }

    public override void OnPointer(PointerEventKind kind, PointerData data)
    {
        if (kind == PointerEventKind.Click && Interactable)
            IsOn = !isOn;
        base.OnPointer(kind, data);
    }

    protected internal override void OnEnable() => ShowState();

    private void ShowState()
    {
        Node.Find("on")?.Owner.SetActive(isOn);
        Node.Find("off")?.Owner.SetActive(!isOn);
    }
}
