using OrvikClient.Helpers;

namespace OrvikClient.UI.Core;

/// <summary>The base of the overlays, each the only instance of its class: <c>DialogOverlay.S</c>.</summary>
/// <typeparam name="T">The overlay's own class.</typeparam>
public abstract class UIOverlay<T> : Singleton<T>, IOverlay
    where T : UIOverlay<T>
{
    public abstract void OnShow(ShowOverlayArgs? args);

    public abstract void OnHide(HideOverlayArgs? args);

    public abstract void Clear();

    public abstract UiProcessState OnBackButtonPressed();
}
