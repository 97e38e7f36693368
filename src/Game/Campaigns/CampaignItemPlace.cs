/*
 * Ties one mission to its spot on an adventure's map. Init keeps the mission's data, the player's
 * progress and a state worked out from them, and View_OnClick chooses by the mission's type and
 * that state which window to push, or whether to open a chest. The view exists only between
 * OnAfterCreated and OnBeforeDestroy, so UpdateState runs both after Init and after creation:
 * whichever comes later finds the data as well as the view.
 */
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.Shop;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Data.Campaigns;
using RuvAzor.Host;

namespace OrvikClient.Campaigns;

/// <summary>A place of an adventure's map: a fight, a catch or a chest. Its object has the name of the mission's point.</summary>
public sealed class CampaignItemPlace : ControlPlacement
{
    [NotCopied]
    private readonly OneAtATime opening = new();

    /// <summary>
    /// Before Init there is no data either, so a click matches no case and nothing happens.
    /// </summary>
    private CampaignItemState state = CampaignItemState.Done;
    private CampaignTypes campaignType;

    [NotCopied]
    private CampaignMissionData? data;

    [NotCopied]
    private CampaignMission? info;

    [NotCopied]
    private CampaignItemView? view;

    public void Init(CampaignTypes campaignType, CampaignMissionData data, CampaignMission info, bool isCurrent)
    {
        (this.campaignType, this.data, this.info) = (campaignType, data, info);
        // Completed wins over isCurrent; the caller, which knows the order of the missions,
        // decides whose turn it is.
        state = info.State == CampaignMissionState.Completed ? CampaignItemState.Done
            : isCurrent ? CampaignItemState.Current
            : CampaignItemState.Active;
        UpdateState();
    }

    public void View_OnClick()
    {
        bool canPlay = state == CampaignItemState.Current;
        switch (data)
        {
            case BattleMissionData battle:
                WindowManager.S.PushWindowOnce<CampaignBattleWindow>(
                    new CampaignBattleWindow.WindowArgs { CampaignType = campaignType, Data = battle, Info = info!, CanPlay = canPlay });
                break;
            // A catch without a creature matches no case, so its click does nothing.
            case CatchMissionData wild when info!.CatchCreatureRef is { } species:
                WindowManager.S.PushWindowOnce<CampaignCatchWindow>(
                    new CampaignCatchWindow.WindowArgs { CampaignType = campaignType, Data = wild, CreatureRef = species, CanPlay = canPlay });
                break;
            // A chest opens only while it is Current. An Active one merely shows what it may hold,
            // and one that is Done answers no click at all.
            case ChestMissionData chest when canPlay:
                opening.RunAsync(() => OpenCampaignChestAsync(chest)).RunInParrallel(configureAwait: true);
                break;
            case ChestMissionData chest when state == CampaignItemState.Active:
                WindowManager.S.PushWindowOnce<ChestInfoWindow>(new ChestInfoWindow.WindowArgs
                {
                    Rewards = chest.Rewards == null ? null : [.. chest.Rewards.ItemsList.Where(Server.S.Logic.IsAvailableResource)],
                    Title = Localizer.Get(LocKeys.treasureText),
                    Info = Localizer.Get(LocKeys.possibleRewards),
                });
                break;
        }
    }

    protected override void OnAfterCreated(SceneObject control)
    {
        // Stays null when the control has no such component, which is why each use of the view
        // checks for it.
        view = control.GetComponent<CampaignItemView>();
        view?.OnClick += View_OnClick;
        UpdateState();
    }

    protected override void OnBeforeDestroy(SceneObject control)
    {
        view?.OnClick -= View_OnClick;
        view = null;
    }

    private void UpdateState()
    {
        view?.State = state;
        // A chest has no species, and a creature may lack an icon; the picture is then left as it
        // is.
        if (FindSpecies() is { } species && GlobalSettings.S.LoadCreatureIcon(StaticData.S.Creatures.GetValueOrDefault(species)) is { } icon)
            view?.SetIcon(icon);
    }

    /// <summary>Whom one meets there: the leader, or else whoever comes first.</summary>
    private long? FindSpecies() => data switch
    {
        BattleMissionData => (Array.Find(info!.EnemyTeamGeneratedData, x => x.IsLeader) ?? info.EnemyTeamGeneratedData.FirstOrDefault())?.DataRef,
        CatchMissionData => info!.CatchCreatureRef,
        _ => null,
    };

    /// <summary>A chest that the rules keep shut stays so.</summary>
    private async Task OpenCampaignChestAsync(ChestMissionData chest)
    {
        // Null means that the chest wasn't opened: the state stays Current, so it can be tried
        // again, and neither the reward window nor the event follows.
        if (await Client.S.Profile.OpenCampaignChestAsync(campaignType, chest.ToDesc()) is not { } rewards)
            return;
        // Set before the reward window is awaited, so the chest already looks opened behind it and
        // takes no further click.
        state = CampaignItemState.Done;
        UpdateState();
        await WindowManager.S.PushModalWindowAsync<GainRewardWindow>(new GainRewardWindow.WindowArgs { Rewards = rewards });
        AnalyticsController.TrackEvent(new MetricaKey(MetricaKeys.adventuresChestOpen, campaignType.ToString()));
    }
}
