using OrvikClient.App;
using OrvikClient.Catching;
using OrvikClient.Collection;
using OrvikClient.Data;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Data.Campaigns;
using RuvAzor.Host;

namespace OrvikClient.Campaigns;

/// <summary>A creature that can be caught on the way through an adventure.</summary>
public sealed class CampaignCatchWindow : CampaignMissionWindowBase
{
    private readonly Text lbCreatureName;
    private readonly CreatureFrameView frame;

    [NotCopied]
    private CatchMissionData data;

    [NotCopied]
    private CreatureParams? creatureParams;

    protected override string LocName => data.LocName;

    protected override string LocDescription => data.LocDescription;

    protected override RewardDataList? Rewards => data.Rewards;

    protected override ResPriceData? Price => data.Price;

    protected override string ContinueButtonText => Localizer.Get(LocKeys.campaignStartButtonText);

    protected override void InitData()
    {
        var args = NeededArgs<WindowArgs>();
        data = args.Data;
        var species = StaticData.S.Creatures[args.CreatureRef];
        creatureParams = GlobalSettings.S.LoadParameters(species);
        lbCreatureName.Value = species.LocName;
        frame.SetCreature(species.Rarity, creatureParams?.View.avatarImage, CreatureCollectionState.Collected, useGrayFilter: false);
    }

    protected override async Task<bool> DoPlayAsync()
    {
        if (!await Client.S.Profile.MissionCreatureCatchBeginAsync(curCampaingType, data.ToDesc()))
            return false;
        StateManager.S.SwitchToCreatureCatchAsync(new CatchDesc
        {
            cType = CatchType.Mission,
            AIBehaviour = AIBehaviourType.Behaviour_Default,
            CampaignType = curCampaingType,
            Mission = data.ToDesc(),
            ExplicitArenaId = data.ArenaIndex,
            Parameters = creatureParams,
        }).RunInParrallel(configureAwait: true);
        return true;
    }

    public sealed class WindowArgs : CampaignWindowArgs
    {
        public required CatchMissionData Data { get; init; }

        /// <summary>The species.</summary>
        public long CreatureRef { get; init; }
    }
}
