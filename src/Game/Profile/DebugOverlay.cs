using OrvikClient.UI.Core;

namespace OrvikClient.Profile;

/// <summary>What developers see over everything else.</summary>
public sealed class DebugOverlay : UIOverlay<DebugOverlay>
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
}
