using RuvAzor.Data;

namespace OrvikClient.UI.Core;

/// <summary>Covers the screen while scenes change, and shows a small loader while a purchase is on its way.</summary>
public sealed class LoadingOverlay : UIOverlay<LoadingOverlay>
{
    public enum FullscreenType
    {
        Default = 0,
        Catching = 1,
        Battle = 2,
        AfterTutorial = 3,
        DuskWorld = 4,
    }

    public bool IsFullScreenVisible { get; private set; }

    /// <summary>Ends when the screen is covered.</summary>
    public Task ShowLoadingScreenAsync(bool animated, FullscreenType t, MapLayerType layerType) => Task.CompletedTask;

    /// <summary>Ends when the screen is free.</summary>
    public Task HideLoadingScreenAsync(bool animated) => Task.CompletedTask;

    public Task ShowLoaderAsync(bool animated) => Task.CompletedTask;

    public Task HideLoaderAsync(bool animated) => Task.CompletedTask;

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
