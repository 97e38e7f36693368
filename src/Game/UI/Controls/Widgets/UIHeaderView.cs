namespace OrvikClient.UI.Controls;

/// <summary>One of the looks of a <see cref="UIHeader"/>.</summary>
public sealed class UIHeaderView : Component
{
    private readonly Control? leftPart;
    private readonly Control? rightPart;
    private readonly SceneObject? leftElement;
    private readonly SceneObject? rightElement;

    public void ShowElements(bool v)
    {
        leftElement?.SetActive(v);
        rightElement?.SetActive(v);
    }

    public void SetColor(Color color)
    {
        leftPart?.Color = color;
        rightPart?.Color = color;
    }
}
