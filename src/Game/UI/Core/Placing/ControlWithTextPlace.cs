namespace OrvikClient.UI.Core;

/// <summary>The place of a control with one caption; the control keeps its own size.</summary>
public sealed class ControlWithTextPlace : ControlPlacement
{
    private string text = "";

    [NotCopied]
    private Text? label;

    public override bool DockControl => false;

    public string Text
    {
        get => text;
        set
        {
            text = value;
            ShowText();
        }
    }

    protected override void OnAfterCreated(SceneObject control)
    {
        label = control.GetComponentInChildren<Text>(includeInactive: true);
        ShowText();
    }

    protected override void OnBeforeDestroy(SceneObject control) => label = null;

    protected override void OnAfterEdited()
    {
        base.OnAfterEdited();
        ShowText();
    }

    private void ShowText()
    {
        if (label != null)
            label.Value = text;
    }
}
