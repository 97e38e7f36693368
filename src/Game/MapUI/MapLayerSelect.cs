using System.Collections;
using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Fx;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.Map;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.MapUI;

/// <summary>The choice between the worlds: the present one, and a button for every other.</summary>
public sealed class MapLayerSelect : Component
{
    private readonly RawImage blurBg;

    /// <summary>Fades in and out; what is on it grows with <see cref="scaleRoot"/>.</summary>
    private readonly Control fadeRoot;

    private readonly Control scaleRoot;
    private readonly float animTime = 0.25f;
    private readonly float targetScale = 1.2f;
    private readonly MapLayerButton buttonTemplate;
    private readonly RectNode buttonRoot;
    private readonly Image imgCurrentWorld;
    private readonly Text lbCurrentWorld;

    [NotCopied]
    private readonly List<MapLayerButton> worldButtons = new(4);

    [NotCopied]
    private Texture? background;

    public bool IsVisible => scaleRoot.Owner.ActiveSelf;

    private static MapLayerType Current => MapLocationController.S?.MapLayer ?? ClientProfile.S.CurrentWorld;

    public void Show()
    {
        StopAnimation();
        StartRoutine(ShowAsync());
    }

    public void Hide(bool instant)
    {
        if (instant)
        {
            StopAnimation();
            SetVisible(false);
        }
        else if (IsVisible)
        {
            StopAnimation();
            StartRoutine(HideAsync());
        }
    }

    public void UpdateBadges() => worldButtons.ForEach(x => x.UpdateBadges());

    /// <summary>What a hint of the tutorial points at; none when that is not here.</summary>
    public RectNode? GetHintPlace(TutorialHintType t) => t == TutorialHintType.ClickStoneWorldHint ? worldButtons.FirstOrDefault()?.Rect : null;

    public void OnCloseClick() => Hide(instant: false);

    protected override void OnCreate()
    {
        buttonTemplate.Owner.SetActive(false);
        SetVisible(false);
    }

    private static MapLayerData? DataOf(MapLayerType layer) => StaticData.S.MapLayers.GetValueOrDefault(layer);

    private IEnumerator ShowAsync()
    {
        yield return Wait.EndOfFrame;
        SetVisible(false);
        if (WindowManager.S.ScreenBlurEnabled)
            RTManager.S?.MakeBlurredScreenShot(ref background);
        blurBg.Texture = background;
        SetVisible(true);
        CreateButtons();
        if (DataOf(Current) is { } world)
        {
            imgCurrentWorld.Src = GlobalSettings.S.MapLayers[world]?.icon;
            lbCurrentWorld.Value = world.LocName;
        }

        UpdateBadges();
        Owner.RecursiveUpdateLayout();
        fadeRoot.Alpha = 0;
        scaleRoot.Node.SetLocalScale(1);
        Tween.Run(fadeRoot, animTime, t => fadeRoot.Alpha = t).Eased(Ease.InCubic).Unscaled();
        scaleRoot.Node.ScaleTo(targetScale, animTime).Eased(Ease.InCubic).Unscaled();
        SoftTutorialHints.S?.UpdateAutoHint();
    }

    private IEnumerator HideAsync()
    {
        float alpha = fadeRoot.Alpha;
        scaleRoot.Node.ScaleTo(1, animTime).Eased(Ease.InCubic).Unscaled();
        yield return Tween.Run(fadeRoot, animTime, t => fadeRoot.Alpha = alpha * (1 - t)).Eased(Ease.InCubic).Unscaled();
        SetVisible(false);
        blurBg.Texture = null;
    }

    private void StopAnimation()
    {
        StopAllRoutines();
        Tween.Kill(fadeRoot);
        Tween.Kill(scaleRoot.Node);
    }

    private void SetVisible(bool v)
    {
        fadeRoot.Owner.SetActive(v);
        scaleRoot.Owner.SetActive(v);
    }

    private void CreateButtons()
    {
        worldButtons.ForEach(x => x.Owner.Destroy());
        worldButtons.Clear();
        foreach (var layer in Enum.GetValues<MapLayerType>())
        {
            if (layer == Current)
                continue;
            var button = buttonTemplate.Instantiate(buttonRoot);
            button.MapLayer = layer;
            button.OnClick += Bt_OnClick;
            button.Owner.SetActive(true);
            worldButtons.Add(button);
        }
    }

    private void Bt_OnClick(MapLayerType t)
    {
        Hide(instant: false);
        if (t == Current || StateManager.IsSwitchingState)
            return;
        AnalyticsController.TrackEvent(
            MetricaKeys.worldTransitionFromTo,
            new(MetricaKeys.worldFrom, Current),
            new(MetricaKeys.worldTo, t),
            new(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level));
        StateManager.S.SwitchToGlobalMapAsync(new GlobalMapDesc { SetMapLayer = t }).RunInParrallel(configureAwait: true);
    }
}
