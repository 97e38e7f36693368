using OrvikClient.App;
using OrvikClient.Helpers;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.UI.Core;

/// <summary>Covers the screen while scenes change, and shows a small loader while a purchase is on its way.</summary>
public sealed class LoadingOverlay : UIOverlay<LoadingOverlay>
{
    /// <summary>What the loading events add up to.</summary>
    private const int AllSteps = 50;

    private readonly Fader fader;
    private readonly SceneObject pGroundFullscreenBG;
    private readonly SceneObject pStoneWorldFullscreenBG;
    private readonly Text lbText;

    /// <summary>Large and rarely needed, so it is loaded only then.</summary>
    private readonly string stoneWorldPicture = "";
    private readonly Color groundTextColor = Color.White;
    private readonly Color stoneWorldTextColor = Color.White;
    private readonly LocKey[] loadingHints = [];
    private readonly LocKey[] catchingHints = [];
    private readonly LocKey[] battleHints = [];
    private readonly LocKey[] duskWorldHints = [];
    private readonly Fader tutorialFader;
    private readonly Text lbLoadingPersent;
    private readonly Bar loadingBar;
    private readonly Fader smallFader;
    private int currentLoadingStep;
    private Fader? visibleFader;

    public enum FullscreenType
    {
        Default = 0,
        Catching = 1,
        Battle = 2,
        AfterTutorial = 3,
        DuskWorld = 4,
    }

    public bool IsFullScreenVisible => visibleFader != null;

    /// <summary>Ends when the screen is covered.</summary>
    public Task ShowLoadingScreenAsync(bool animated, FullscreenType t, MapLayerType layerType)
    {
        smallFader.Hide();
        bool isGround = layerType == MapLayerType.Ground;
        lbText.Value = ChooseHint(t);
        lbText.Color = isGround ? groundTextColor : stoneWorldTextColor;
        pGroundFullscreenBG.SetActive(isGround);
        pStoneWorldFullscreenBG.SetActive(!isGround);
        pStoneWorldFullscreenBG.GetComponent<Image>()!.Src = isGround ? "" : stoneWorldPicture;
        visibleFader = t == FullscreenType.AfterTutorial ? tutorialFader : fader;
        var shown = visibleFader.ShowAsync(animated);
        visibleFader.Owner.RecursiveUpdateLayout();
        return shown;
    }

    /// <summary>Ends when the screen is free.</summary>
    public async Task HideLoadingScreenAsync(bool animated)
    {
        smallFader.Hide();
        if (visibleFader is not { } hidden)
            return;

        // The screen of a change that has failed may still be there.
        (hidden == fader ? tutorialFader : fader).Hide();
        await hidden.HideAsync(animated);
        // It may have been shown again meanwhile.
        if (!hidden.IsVisible)
            visibleFader = null;
    }

    public Task ShowLoaderAsync(bool animated)
    {
        HideScreens();
        return smallFader.ShowAsync(animated);
    }

    public Task HideLoaderAsync(bool animated)
    {
        HideScreens();
        return smallFader.HideAsync(animated);
    }

    public void LoadingProgress_OnBeginProgress()
    {
        currentLoadingStep = 0;
        LoadingProgress_OnProgressChanged(0);
    }

    public void LoadingProgress_OnProgressChanged(int deltaPercent)
    {
        currentLoadingStep += deltaPercent;
        if (!tutorialFader.IsVisible)
            return;
        currentLoadingStep = Math.Min(currentLoadingStep, AllSteps);
        lbLoadingPersent.Value = $"{currentLoadingStep * 100 / AllSteps}%";
        loadingBar.Value = currentLoadingStep / (float)AllSteps;
    }

    public void LoadingProgress_OnEndProgress() => LoadingProgress_OnProgressChanged(AllSteps);

    public override void OnShow(ShowOverlayArgs? args)
    {
        lbText.Value = "";
        foreach (var one in new[] { fader, smallFader, tutorialFader })
            one.Hide();
        visibleFader = null;
    }

    public override void OnHide(HideOverlayArgs? args) => Clear();

    public override void Clear()
    {
        lbText.Value = "";
        fader.Hide();
        smallFader.Hide();
    }

    public override UiProcessState OnBackButtonPressed() => UiProcessState.None;

    protected override void OnCreate()
    {
        base.OnCreate();
        ProgressIndicator.OnBeginProgress += LoadingProgress_OnBeginProgress;
        ProgressIndicator.OnProgressChanged += LoadingProgress_OnProgressChanged;
        ProgressIndicator.OnEndProgress += LoadingProgress_OnEndProgress;
    }

    protected override void OnDestroy()
    {
        ProgressIndicator.OnBeginProgress -= LoadingProgress_OnBeginProgress;
        ProgressIndicator.OnProgressChanged -= LoadingProgress_OnProgressChanged;
        ProgressIndicator.OnEndProgress -= LoadingProgress_OnEndProgress;
        base.OnDestroy();
    }

    private void HideScreens()
    {
        tutorialFader.Hide();
        fader.Hide();
    }

    private string ChooseHint(FullscreenType t)
    {
        LocKey[] hints = t switch
        {
            FullscreenType.Catching => catchingHints,
            FullscreenType.Battle => battleHints,
            FullscreenType.DuskWorld => duskWorldHints,
            FullscreenType.Default or FullscreenType.AfterTutorial => loadingHints,
            _ => [],
        };
        hints = [.. hints.Where(x => !x.key.IsNullOrEmpty())];
        return hints.Length == 0 ? "" : Localizer.Get(hints.RandomItem(Engine.Luck));
    }
}
