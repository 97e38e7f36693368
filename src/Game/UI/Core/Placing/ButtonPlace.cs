namespace OrvikClient.UI.Core;

/// <summary>
/// The place of a button: <c>&lt;ButtonPlace name="btBuy" itemPrefab="BtnGreen" text="@shop/buy" onClick="OnBuyClick"/&gt;</c>. Its settings stay
/// when the button is exchanged for one of another colour.
/// </summary>
public class ButtonPlace : ControlPlacement
{
    private string text = "";
    private int width;
    private int height;
    private bool interactable = true;
    private bool fxVisible = true;
    private string icon = "";

    [NotCopied]
    private Button? button;

    [NotCopied]
    private Text? label;

    [NotCopied]
    private Image? iconImage;

    /// <summary>The button was clicked; <see cref="Control.Click"/> tells the same.</summary>
    public event Action? OnClick
    {
        add => Click += value;
        remove => Click -= value;
    }

    /// <summary>It was clicked while it is out of use.</summary>
    public event Action? OnDisabledClick;

    public string Text
    {
        get => text;
        set => Set(ref text, value, ShowText);
    }

    /// <summary>0 for the button's own width.</summary>
    public int Width
    {
        get => width;
        set => Set(ref width, value, ShowButton);
    }

    /// <summary>0 for the button's own height.</summary>
    public int Height
    {
        get => height;
        set => Set(ref height, value, ShowButton);
    }

    public bool Interactable
    {
        get => interactable;
        set => Set(ref interactable, value, ShowButton);
    }

    public bool FxVisible
    {
        get => fxVisible;
        set => Set(ref fxVisible, value, ShowButton);
    }

    /// <summary>An icon of the theme or a sprite; empty leaves the last one.</summary>
    public string Icon
    {
        get => icon;
        set => Set(ref icon, value, ShowIcon);
    }

    /// <summary>The button inside gets the pointer.</summary>
    public override bool Wants(PointerEventKind kind) => false;

    protected override void OnAfterCreated(SceneObject control)
    {
        button = control.GetComponent<Button>();
        label = control.GetComponentInChildren<Text>(includeInactive: true);
        var images = control.GetComponentsInChildren<Image>(includeInactive: true);
        iconImage = images.Find(x => x.Owner.Name.Equals("icon", StringComparison.OrdinalIgnoreCase)) ?? images.Find(x => x.Owner != control);
        if (button != null)
        {
            button.Click += RaiseClick;
            control.AddComponent<PointerTrigger>().Entries.Add((PointerEventKind.Click, _ => TellDisabledClick()));
        }

        ShowAll();
    }

    protected override void OnBeforeDestroy(SceneObject control) => (button, label, iconImage) = (null, null, null);

    protected override void OnAfterEdited()
    {
        base.OnAfterEdited();
        ShowAll();
    }

    private static void Set<T>(ref T field, T value, Action show)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        show();
    }

    private void TellDisabledClick()
    {
        if (!interactable)
            OnDisabledClick?.Invoke();
    }

    private void ShowAll()
    {
        ShowText();
        ShowButton();
        ShowIcon();
    }

    private void ShowText()
    {
        if (label != null)
            label.Value = text;
    }

    private void ShowButton()
    {
        if (button != null)
            button.Interactable = interactable;
    }

    private void ShowIcon()
    {
        if (iconImage != null && icon.Length > 0)
            iconImage.Src = icon;
    }
}
