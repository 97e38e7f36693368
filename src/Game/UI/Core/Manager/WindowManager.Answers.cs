using OrvikClient.UI.Controls;

namespace OrvikClient.UI.Core;

/// <content>The Enter key.</content>
public sealed partial class WindowManager
{
    /// <summary>Presses the button that a question or a popup is most likely answered with, if the player could press it, too.</summary>
    public void OnEnterPressed()
    {
        if (windowsOpeningNow > 0 || FindAsking() is not { } asking || FindAnswer(asking) is not { } answer)
            return;
        var place = answer.Rect.ToWorldPoint(new Vector3(answer.Rect.LocalRect.Center, 0));
        var pointer = new PointerData(PointerData.Mouse) { Position = uiRootCanvas.ToPixels(new Vector2(place.X, place.Y)) };
        if (Engine.Interface.FindHit(pointer.Position) is { } hit && hit.Node.GetComponentInParent<Button>() == answer)
            Engine.Interface.Pointer.Click(hit, pointer);
    }

    private SceneObject? FindAsking() =>
        VisibleOverlays.OfType<Component>().SelectMany(x => x.Owner.GetComponentsInChildren<ModalDialog>()).LastOrDefault(x => x.IsDialogVisible)?.Root
        ?? (GetTopWindow<PopupWindow>() is { IsClosing: false, IsAnsweredByEnter: true } popup ? popup.Owner : null);

    /// <summary>The green one, or a blue one that is alone. None that pays.</summary>
    private static Button? FindAnswer(SceneObject asking)
    {
        var buttons = asking.GetComponentsInChildren<Button>().FindAll(x => x.Look.StartsWith("btn.", StringComparison.Ordinal));
        var greens = buttons.FindAll(x => x.Look == "btn.green");
        var answer = greens.Count == 1 ? greens[0] : buttons is [{ Look: "btn.blue" }] ? buttons[0] : null;
        return answer is { Interactable: true } && answer.GetComponent<UIBuyButton>() == null ? answer : null;
    }
}
