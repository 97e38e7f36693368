using OrvikClient.UI.Core;

namespace OrvikClient.MainScreen;

/// <summary>The resource bar above and the main buttons below, over every window.</summary>
public sealed class TopPanelOverlay : UIOverlay<TopPanelOverlay>
{
    public override void OnShow(ShowOverlayArgs? args)
    {
    }

    public override void OnHide(HideOverlayArgs? args)
    {
    }

    public override void Clear()
    {
    }

    public override UiProcessState OnBackButtonPressed() => UiProcessState.None;

    public void ResetToDefaultTopBottomPanelAnimation()
    {
    }

    public void EnableDialogMentor(bool v)
    {
    }
}
