namespace OrvikClient.UI.Controls;

/// <summary>A tab with one look while it is chosen, one while it is not, and one, if it has it, while it can't be.</summary>
public sealed class UIButtonTab : Component
{
    private readonly SceneObject? pDisabled;
    private readonly SceneObject pActive;
    private readonly SceneObject pNormal;
    private readonly Text? lb;

    /// <summary>Of the caption, where it changes.</summary>
    private readonly string normalStyle = "";

    private readonly string activeStyle = "";
    private bool isDisabled;

    /// <summary>What hints point at.</summary>
    public RectNode RectTM => (RectNode)pNormal.Node;

    public void Highlight(bool b)
    {
        if (isDisabled)
            return;
        pActive.SetActive(b);
        pNormal.SetActive(!b);
        if (normalStyle.Length > 0)
            lb?.Style = b ? activeStyle : normalStyle;
    }

    public void Disable() => Switch(off: true);

    /// <summary>To be followed by <see cref="Highlight"/>.</summary>
    public void Enable() => Switch(off: false);

    protected override void OnCreate()
    {
        if (!isDisabled)
            pDisabled?.SetActive(false);
    }

    private void Switch(bool off)
    {
        if (pDisabled == null)
            return;
        isDisabled = off;
        pActive.SetActive(!off);
        pNormal.SetActive(!off);
        pDisabled.SetActive(off);
        GetComponent<Control>()?.IsClickable = !off;
    }
}
