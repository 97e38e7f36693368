namespace OrvikClient.UI.Core;

public sealed class ModalDialogOptions
{
    public ButtonColor FirstButtonColor { get; set; }

    public ButtonColor SecondButtonColor { get; set; }

    /// <summary>One more line above the message.</summary>
    public string? HeaderText { get; set; }

    /// <summary>White when there is none.</summary>
    public Color? IconColor { get; set; }
}
