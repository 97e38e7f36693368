/*
 * Builds the map of the adventure that belongs to the window's mode. UpdateMapState clears the old
 * map, loads the new one, colours the header and lets PlaceMissions match the missions with places
 * by name and with the player's progress by id. The first open fight or catch found there becomes
 * currentCampaignItemPlace, and both start buttons act as a click on it. UpdateTimer is also
 * called on its own as the seconds pass.
 */
using System.Globalization;
using OrvikClient.Platform;
using RuvAzor.Data;
using RuvAzor.Data.Campaigns;
using RuvAzor.Host;

namespace OrvikClient.Campaigns;

/// <content>The map of one adventure. Its missions are played in their order; a chest opens as soon as the mission before it is done.</content>
public sealed partial class CampaignWindow
{
    private readonly SceneObject pCampaignCreatureCapture;
    private readonly SceneObject pStartCampaignBattle;

    /// <summary>What stands in it takes the map's colour.</summary>
    private readonly SceneObject headerParts;

    private readonly Text lbCampaignName;
    private readonly Text lbTimer;
    private readonly RectNode mapPointsPlaceholder;

    [NotCopied]
    private CampaignMapPlaceSettings? mapPoints;

    /// <summary>Where the next fight or catch waits.</summary>
    [NotCopied]
    private CampaignItemPlace? currentCampaignItemPlace;

    /// <summary>
    /// Searched anew in the profile at each use. Null while the selection is shown, because ToMode
    /// gives that mode for no adventure.
    /// </summary>
    private CampaignInfo? Shown => Array.Find(Campaigns, x => ToMode(x.CampaignType) == mode);

    public void OnStartCampaingBattleButtonClick() => currentCampaignItemPlace?.View_OnClick();

    public void OnCampaignCreatureCaptureButtonClick() => currentCampaignItemPlace?.View_OnClick();

    private void ClearMap()
    {
        mapPoints?.Owner.Destroy();
        (mapPoints, currentCampaignItemPlace) = (null, null);
        lbCampaignName.Value = lbTimer.Value = "";
        // PlaceMissions shows at most one of the two again, so both stay hidden when no fight or
        // catch is left.
        pCampaignCreatureCapture.SetActive(false);
        pStartCampaignBattle.SetActive(false);
    }

    private void UpdateMapState()
    {
        ClearMap();
        // Call this only from a mode with a map: the setter of Mode has just made sure that the
        // profile holds such an adventure, so Shown isn't null.
        long id = Shown!.CampaignRef;
        if (!StaticData.S.Campaigns.TryGetValue(id, out var campaign))
        {
            Log.LogError($"Can't get campaign by id {id}!");
            return;
        }

        lbCampaignName.Value = campaign.LocName;
        mapPoints = Engine.Resources.Load<SceneObject>(campaign.MapPointsPrefab)?.Instantiate(mapPointsPlaceholder).GetComponentInChildren<CampaignMapPlaceSettings>(includeInactive: true);
        if (mapPoints == null)
            Log.LogError($"Failed to load campaign {id} map points prefab '{campaign.MapPointsPrefab}'!");
        else
            ColorHeader(mapPoints);
        // Runs without a map too: no place is found then, and each mission is logged, while the
        // name and the timer still appear.
        PlaceMissions(campaign, Shown);
        UpdateTimer();
    }

    private void ColorHeader(CampaignMapPlaceSettings colors)
    {
        lbCampaignName.Color = colors.headerTitleColor;
        foreach (var part in headerParts.Node.Children)
            part.Owner.GetComponent<Control>()?.Color = colors.headerBackgroundColor;
    }

    private void PlaceMissions(CampaignData campaign, CampaignInfo info)
    {
        // Names must differ once trimmed, or ToDictionary throws. Inactive places count as well.
        var places = mapPoints?.Owner.GetComponentsInChildren<CampaignItemPlace>(includeInactive: true).ToDictionary(x => x.Owner.Name.Trim()) ?? [];
        // The last mission that got a place. One skipped below for want of a place or of progress
        // doesn't change it, so a chest looks past it to the mission before.
        CampaignMission? before = null;
        foreach (var mission in campaign.Missions)
        {
            if (!places.TryGetValue(mission.MapPoint, out var place))
            {
                Log.LogError($"No MapPoint found for JSON data '{mission.LocName}' point='{mission.MapPoint}'");
                continue;
            }

            if (Array.Find(info.Missions, x => x.MissionRef == mission.DataId) is not { } progress)
            {
                Log.LogError($"No MissionInfo found for JSON data '{mission.LocName}' point='{mission.MapPoint}'");
                continue;
            }

            bool isChest = mission is ChestMissionData;
            // Take a finished fight, then a chest, a catch and a second chest, all three not
            // completed. The first chest is current because the fight is done, the catch is
            // current as the first of its sort, and the second chest has to wait for the catch. An
            // unopened chest thus never holds up the next fight or catch.
            bool isCurrent = progress.State == CampaignMissionState.NotCompleted
                && (isChest ? before is null or { State: CampaignMissionState.Completed } : currentCampaignItemPlace == null);
            if (isCurrent && !isChest)
            {
                currentCampaignItemPlace = place;
                pCampaignCreatureCapture.SetActive(mission is CatchMissionData);
                pStartCampaignBattle.SetActive(mission is BattleMissionData);
            }

            place.Init(info.CampaignType, mission, progress, isCurrent);
            before = progress;
        }
    }

    /// <summary>
    /// GetSecondsLeft gives 0 without an adventure or an end time; the lower bound keeps the text
    /// at 1 second or more.
    /// </summary>
    private void UpdateTimer() => lbTimer.Value = string.Format(
        CultureInfo.InvariantCulture,
        Localizer.Get(LocKeys.campaingWindowBannersTimer),
        FormatUtils.FormatTimerDynamicShort(Math.Max(Shown.GetSecondsLeft(), 1)));
}
