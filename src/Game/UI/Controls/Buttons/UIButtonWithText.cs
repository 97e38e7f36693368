/*
 * Recolours the labels and images beneath a button whenever its state changes. OnCreate remembers
 * their own colours, and Recolor works from these each time, so images don't grow darker with
 * repeated presses and get their own colours back.
 */
namespace OrvikClient.UI.Controls;

/// <summary>A button whose texts and icons change their colours with its state.</summary>
public sealed class UIButtonWithText : Button
{
    private readonly TextColorMode textMode;
    private readonly Color hoveredText = Color.White;
    private readonly Color pressedText = Color.White;
    private readonly Color disabledText = new(0.5f, 0.5f, 0.5f);
    private readonly Color normalColor = Color.White;
    private readonly Color highlightedColor = Color.White;
    private readonly Color pressedColor = new(0.78f, 0.78f, 0.78f);
    private readonly Color disabledColor = new(0.78f, 0.78f, 0.78f, 0.5f);
    private readonly bool useTextColorForIcon;
    private readonly SceneObject? fxRoot;

    [NotCopied]
    private (Text Label, Color? OwnColor)[] text = [];

    [NotCopied]
    private (Image Image, Color Color)[] images = [];

    public enum TextColorMode
    {
        /// <summary>The state's colour.</summary>
        Replace = 0,

        /// <summary>The label's own colour, tinted with the state's.</summary>
        Tint = 1,
    }

    /// <summary>
    /// Writes to every label found by OnCreate, hidden ones too; before that the list is empty and
    /// nothing happens.
    /// </summary>
    public void SetText(string newText)
    {
        foreach (var (label, _) in text)
            label.Value = newText;
    }

    public void SetFxVisible(bool v) => fxRoot?.SetActive(v);

    protected override void OnCreate()
    {
        // Taken before the first Recolor, which would otherwise leave its own colours to be
        // remembered. Labels and images added later are not recoloured.
        text = [.. Owner.GetComponentsInChildren<Text>(includeInactive: true).Select(x => (x, x.OwnColor))];
        images = [.. Owner.GetComponentsInChildren<Image>(includeInactive: true).Select(x => (x, x.Color))];
        Recolor();
    }

    protected override void OnStateChanged() => Recolor();

    private void Recolor()
    {
        // A null ink stands for the normal state, in which labels get back exactly what they had,
        // even no colour of their own.
        var (ink, tint) = State switch
        {
            ButtonState.Highlighted => (hoveredText, highlightedColor),
            ButtonState.Pressed => (pressedText, pressedColor),
            ButtonState.Disabled => (disabledText, disabledColor),
            _ => (default(Color?), normalColor),
        };
        foreach (var (label, own) in text)
            label.OwnColor = ink == null ? own : Blend(own ?? label.Color, ink.Value);
        // Images take the state's tint, or follow the text colours if asked to. Pressed, an image
        // of 0.5 becomes 0.5 * 0.78 = 0.39.
        foreach (var (image, own) in images)
            image.Color = !useTextColorForIcon ? own * tint : ink == null ? own : Blend(own, ink.Value);
    }

    /// <summary>
    /// Replace drops the own colour altogether, its alpha included.
    /// </summary>
    private Color Blend(Color own, Color ink) => textMode == TextColorMode.Tint ? own * ink : ink;
}
