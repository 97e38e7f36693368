using OrvikClient.Data;
using OrvikClient.Map;
using OrvikClient.MapUI;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.MainScreen;

/// <content>The panels about things of the map, one at a time. The camera flies to the thing before, and back after.</content>
public sealed partial class MainWindow
{
    private readonly SlidingPanel pInfoPanelRoot;
    private readonly MapCreatureInfoPanel pCreatureMapInfo;
    private readonly MapBossInfoPanel pBossMapInfo;
    private readonly MapContractGiverInfoPanel pContractGiverMapInfo;
    private readonly MapContractDeliveryReceiverInfoPanel pContractDeliveryReceiverMapInfo;
    private readonly MapChestInfoPanel pChestMapInfo;
    private readonly MapDuelistInfoPanel pDuelistMapInfo;
    private readonly MapPortalInfoPanel pPortalMapInfo;
    private readonly MapPointOfInterestInfoPanel pPointOfInterestMapInfo;
    private readonly MapMineShaftInfoPanel pMineShaftMapInfo;

    private AudioClip? panelSound;

    /// <summary>What the player looks at; the panel before may still be on its way out.</summary>
    [NotCopied]
    private MapInfoPanel? openPanel;

    private MapInfoPanel[] Panels =>
    [
        pCreatureMapInfo, pBossMapInfo, pContractGiverMapInfo, pContractDeliveryReceiverMapInfo, pChestMapInfo, pDuelistMapInfo, pPortalMapInfo,
        pPointOfInterestMapInfo, pMineShaftMapInfo,
    ];

    /// <summary>Tells of the thing that the camera has come near to.</summary>
    /// <param name="placePoint">The thing; without a view there is nothing to tell.</param>
    /// <param name="distance">Metres from the player.</param>
    public void ShowMapInfoPanel(PlacePoint? placePoint, int distance)
    {
        if (placePoint is not { IsViewCreated: true })
            return;
        TutorialOverlay.S?.HideAllHints();
        EnableMapUI(false);
        if (FindPanel(placePoint) is { } panel)
        {
            foreach (var other in Panels)
                other.Owner.SetActive(false);
            openPanel = panel;
            Show(panel, placePoint, distance);
            pInfoPanelRoot.IsShown = true;
            SoundManager.S?.PlaySoundFX(SoundManager.SoundSource.UI, panelSound);
        }

        TopPanelOverlay.S?.UpdateView();
    }

    public void OnAfterZoomInMapInfoPanel(PlacePoint placePoint) => FindPanel(placePoint)?.OnAfterZoomIn();

    public void OnBeforeZoomOutMapInfoPanel() => openPanel?.OnBeforeZoomOut();

    /// <summary>The camera leaves the thing, and its panel goes.</summary>
    /// <param name="instant">Without a flight.</param>
    /// <param name="resumeUserEvents">Afterwards the player may hear of news and offers.</param>
    public void HideMapInfoPanel(bool instant, bool resumeUserEvents)
    {
        MapPlaceManager.S?.CameraZoomOut(instant, resumeUserEvents);
        PutPanelAway();
        TopPanelOverlay.S?.HideCloseButton();
        EnableMapUI(TopPanelOverlay.S is not { WindowMode: not Data.MainWindowModeType.Map });
        TopPanelOverlay.S?.UpdateView();
    }

    /// <summary>The panel makes room for what happens to the thing; the player still looks at it.</summary>
    public void LowerMapInfoPanel() => pInfoPanelRoot.IsShown = false;

    /// <summary>The player closes the panel, if he may.</summary>
    public void CloseMapInfoPanel()
    {
        if (openPanel is { CanClose: false })
            return;
        HideMapInfoPanel(instant: false, resumeUserEvents: false);
        TopPanelOverlay.S?.ResetToDefaultTopBottomPanelAnimation();
    }

    private void PutPanelAway()
    {
        var closed = openPanel;
        openPanel = null;
        closed?.OnBeforeClose();
        pInfoPanelRoot.IsShown = false;
    }

    private MapInfoPanel? FindPanel(PlacePoint placePoint)
    {
        MapInfoPanel? found = placePoint.Info switch
        {
            MapCreatureInfo or MapGlobalCreatureInfo => pCreatureMapInfo,
            MapBossInfo => pBossMapInfo,
            MapContractGiverInfo => pContractGiverMapInfo,
            MapContractDeliveryReceiverInfo => pContractDeliveryReceiverMapInfo,
            MapChestInfo => pChestMapInfo,
            MapDuelistInfo => pDuelistMapInfo,
            MapPortalInfo => pPortalMapInfo,
            MapPointOfInterestInfo => pPointOfInterestMapInfo,
            MapMineShaftInfo => pMineShaftMapInfo,
            _ => null,
        };
        if (found == null)
            Log.LogError($"Unknown object type {placePoint.Info?.GetType().Name}");
        return found;
    }

    /// <summary>What has no data shows no panel; the player can only turn away from it.</summary>
    private static void Show(MapInfoPanel panel, PlacePoint place, int distance)
    {
        switch (panel)
        {
            case MapCreatureInfoPanel creature when place.GetView<CreatureMapView>() is { Parameters: { } parameters }:
                creature.Show((place.Info as MapCreatureInfo)?.Mode ?? MapCreatureMode.Default, parameters, distance);
                break;
            case MapBossInfoPanel boss when place.GetView<BossMapView>() is { Info: { } info, Data: { } data }:
                boss.Show(info, data, distance);
                break;
            case MapContractGiverInfoPanel giver when place.GetView<ContractGiverMapView>() is { Info: { } info } view:
                giver.Show(info, view.Data, distance);
                break;
            case MapContractDeliveryReceiverInfoPanel receiver when place.GetView<ContractDeliveryReceiverMapView>() is { Info: { } info }:
                receiver.Show(info, distance);
                break;
            case MapChestInfoPanel chest when place.GetView<ChestMapView>() is { Data: { } data }:
                chest.Show(GlobalSettings.S.Chests[data]!, distance);
                break;
            case MapDuelistInfoPanel duelist when place.GetView<DuelistMapView>() is { Info: { BattleData: not null } info } view:
                duelist.Show(info, view.GetRewards(), distance);
                break;
            case MapPortalInfoPanel portal when place.GetView<PortalMapView>() is { Data: { } data }:
                portal.Show(GlobalSettings.S.Portals[data]!, distance);
                break;
            case MapPointOfInterestInfoPanel point when place.GetView<PointOfInterestMapView>() is { Info: { } info, Data: { } data }:
                point.Show(info, data, distance);
                break;
            case MapMineShaftInfoPanel shaft when place.GetView<MineShaftMapView>() is { Info: { } info, Data: { } data }:
                shaft.Show(info, data, distance);
                break;
        }
    }
}
