namespace OrvikClient.UI.Core;

/// <summary>Something over all windows that is there from the start and shown and hidden by <see cref="WindowManager"/>.</summary>
public interface IOverlay
{
    void OnShow(ShowOverlayArgs? args);

    void OnHide(HideOverlayArgs? args);

    /// <summary>Takes away whatever is shown for the moment.</summary>
    void Clear();

    UiProcessState OnBackButtonPressed();
}
