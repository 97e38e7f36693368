using OrvikClient.Data;

namespace OrvikClient.MainScreen;

/// <content>A close button in place of the main buttons.</content>
public sealed partial class TopPanelOverlay
{
    [NotCopied]
    private Action? closeCallback;

    public void ShowCloseButton(MainWindowModeType buttonType, MainMenuButtonsController.CloseButtonType closeButtonType, Action closeCallback)
    {
        this.closeCallback = closeCallback;
        buttons.ShowCloseButton(buttonType, closeButtonType);
    }

    public void HideCloseButton()
    {
        buttons.HideCloseButton();
        closeCallback = null;
    }

    public void SetActiveButton(MainWindowModeType buttonType)
    {
        buttons.HideCloseButton();
        buttons.SetActiveButton(buttonType);
    }

    public void OnCloseClick()
    {
        if (buttons.CloseButtonPlace != null)
            closeCallback?.Invoke();
    }
}
