/*
 * Presents a portal and takes the player to the map layer behind it. Show stores the portal's
 * data, then offers either the travel button or the locked plate, depending on whether map layers
 * are available. OnGetToClick reports the trip, plays the sound and starts the switch to the
 * global map on the target layer.
 */
using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Map;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.MapUI;

/// <summary>A way to the other world, from any distance.</summary>
public sealed class MapPortalInfoPanel : MapInfoPanel
{
    private readonly SceneObject pLocked;
    private readonly Text lbLockedText;
    private readonly Text lbDescription;
    private readonly SceneObject btGetTo;
    private readonly AudioClip? travelSound;

    [NotCopied]
    private PortalData data;

    public void Show(PortalParameters parameters, int distance)
    {
        // Comes first because the lines below and both click handlers read it; parameters must
        // carry Data.
        data = parameters.Data!;
        Open(distance);
        ShowHeader(HeaderKind.Plain, data.LocName);
        ShowDistance(false, false);
        bool isOpen = TopPanelOverlay.IsMapLayersAvailable();
        lbDescription.Value = data.LocDescription;
        lbLockedText.Value = data.LocAddDescription;
        pLocked.SetActive(!isOpen);
        btGetTo.SetActive(isOpen);
        UpdateLayout();
    }

    public void OnGetToClick()
    {
        var target = data.TransitionToMapLayerType;
        // Without a map, on the target layer already or during a state switch, a click has no
        // effect, so no trip is reported and no sound plays.
        if (MapLocationController.S is not { } location || location.MapLayer == target || StateManager.IsSwitchingState)
            return;
        // Reported before the switch, while location.MapLayer still names the world being left.
        AnalyticsController.TrackEvent(
            MetricaKeys.worldTransitionByPortalFromTo,
            new(MetricaKeys.worldFrom, location.MapLayer),
            new(MetricaKeys.worldTo, target),
            new(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level));
        SoundManager.S?.PlaySoundFX(SoundManager.SoundSource.UI, travelSound);
        StateManager.S.SwitchToGlobalMapAsync(new GlobalMapDesc { SetMapLayer = target }).RunInParrallel(configureAwait: true);
    }

    public void OnInfoClick() =>
        DialogOverlay.S.ShowModalDialogAsync(data.LocName, data.LocDescription, LocKeys.ui_btClose).RunInParrallel(configureAwait: true);

    public override void OnBeforeClose()
    {
    }
}
