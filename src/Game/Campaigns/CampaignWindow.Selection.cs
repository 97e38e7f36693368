/*
 * Fills the selection with a banner for each of three kinds of adventure, joining the profile, the
 * static data and the looks from the settings. UpdateSelection rebuilds them all, and a click
 * comes back through OnCampaignListItemClick, which sets Mode and thereby opens the map.
 */
using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Platform;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Campaigns;

/// <content>A banner for each kind of adventure.</content>
public sealed partial class CampaignWindow
{
    private readonly RectNode itemsRoot;
    private readonly CampaignsListItem itemPrefab;

    public void OnCampaignListItemClick(CampaignsListItem item)
    {
        // Campaign can't be null here: a banner without an adventure is locked, and a locked one
        // gets no callback.
        var type = item.Campaign!.CampaignType;
        Mode = ToMode(type);
        AnalyticsController.TrackEvent(new MetricaKey(MetricaKeys.adventuresModeSelection, type.ToString()));
    }

    private void UpdateSelection()
    {
        // This runs each time the selection is shown or the campaigns change, so without it the
        // banners would pile up.
        itemsRoot.DestroyAllChildren();
        AddCampaignBannerItem(CampaignTypes.Battle, LocKeys.campaignTypesTitleBattle, LocKeys.campaignTypesDescriptionBattle);
        AddCampaignBannerItem(CampaignTypes.Catch, LocKeys.campaignTypesTitleCatch, LocKeys.campaignTypesDescriptionCatch);
        AddCampaignBannerItem(CampaignTypes.Mixed, LocKeys.campaignTypesTitleMixed, LocKeys.campaignTypesDescriptionMixed);
        itemsRoot.Owner.RecursiveUpdateLayout();
    }

    private void AddCampaignBannerItem(CampaignTypes type, LocKey title, LocKey description)
    {
        var looks = GlobalSettings.S.LoadCampaignTypeParams(type);
        var info = Array.Find(Campaigns, x => x.CampaignType == type);
        CampaignData? campaign = null;
        // Only an adventure whose id the static data doesn't know loses its banner. With no
        // adventure of this kind the lookup is skipped, and a locked banner is made from the
        // general title.
        if (info != null && !StaticData.S.Campaigns.TryGetValue(info.CampaignRef, out campaign))
        {
            Log.LogError($"Campaign data by CampaignRef {info.CampaignRef} wasn't found");
            return;
        }

        // Locked for either of two reasons: there is no adventure of this kind, or the tutorial
        // and the level don't allow adventures yet.
        bool isLocked = info == null || !TopPanelOverlay.IsCampaignAvailable(TutorialManager.TutorialCompleted, ClientProfile.S.Progress.Level);
        var item = itemPrefab.Instantiate(itemsRoot);
        item.Owner.SetActive(true);
        // The time loses its fraction, so 59.9 seconds become 59, and it is 0 when there is no
        // adventure.
        item.Init(new CampaignModeItemCtx
        {
            campaignInfo = info,
            BannerImage = looks?.bannerImage is { } name ? Engine.Resources.Load<Texture>(name) : null,
            TitleColor = looks?.textColor ?? Color.White,
            timerFrameColor = looks?.timerBackgroundColor ?? Color.White,
            bgColor = looks?.timerInnerBackgroundColor ?? Color.White,
            Title = campaign?.LocName ?? Localizer.Get(title),
            Info = info != null
                ? Localizer.Get(description)
                : Localizer.Get(LocKeys.warningCampaignLocked, LocTag.Level.To(StaticData.S.Settings.MinLevelForCampaign)),
            TimeSec = (int)info.GetSecondsLeft(),
            isLocked = isLocked,
            onClickCallback = isLocked ? null : OnCampaignListItemClick,
        });
    }
}
