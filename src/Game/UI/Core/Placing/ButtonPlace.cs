using OrvikClient.UI.Controls;

namespace OrvikClient.UI.Core;

/// <summary>
/// The place of a button: <c>&lt;ButtonPlace name="btBuy" itemPrefab="BtnGreen" text="@shop/buy" onClick="OnBuyClick"/&gt;</c>. Its settings stay
/// when the button is exchanged for one of another colour.
/// </summary>
public class ButtonPlace : ControlPlacement
{
    private string text = "";
    private bool interactable = true;
    private bool fxVisible = true;
    private string icon = "";
    private OverrideFontStyle fontStyle;

    [NotCopied]
    private Button? button;

    [NotCopied]
    private Text? label;

    [NotCopied]
    private Image? iconImage;

    /// <summary>How the button writes by itself.</summary>
    [NotCopied]
    private TextCase fontStyleSrc;

    public enum OverrideFontStyle
    {
        Default = 0,
        UpperCase = 1,
        LowerCase = 2,
        SmallCaps = 3,
    }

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

    /// <summary>Capitals instead of the button's own way of writing.</summary>
    public OverrideFontStyle FontStyle
    {
        get => fontStyle;
        set => Set(ref fontStyle, value, ShowText);
    }

    /// <summary>The button inside gets the pointer.</summary>
    public override bool Wants(PointerEventKind kind) => false;

    protected override void OnAfterCreated(SceneObject control)
    {
        button = control.GetComponent<Button>();
        label = control.GetComponentInChildren<Text>(includeInactive: true);
        fontStyleSrc = label?.Case ?? default;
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
        if (label == null)
            return;
        label.Value = text;
        label.Case = fontStyle switch
        {
            OverrideFontStyle.UpperCase => TextCase.Upper,
            OverrideFontStyle.LowerCase => TextCase.Lower,
            OverrideFontStyle.SmallCaps => TextCase.SmallCaps,
            _ => fontStyleSrc,
        };
    }

    private void ShowButton()
    {
        if (button == null)
            return;
        button.Interactable = interactable;
        (button as UIButtonWithText)?.SetFxVisible(fxVisible && interactable);
    }

    private void ShowIcon()
    {
        if (iconImage == null || icon.Length == 0)
            return;
        iconImage.Src = icon;
        iconImage.Owner.SetActive(true);
    }
}
