using OrvikClient.App;
using OrvikClient.Arena;
using OrvikClient.Battle;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Data.Campaigns;
using RuvAzor.Host;

namespace OrvikClient.Campaigns;

/// <summary>Who bars the way through an adventure.</summary>
public sealed class CampaignBattleWindow : CampaignMissionWindowBase
{
    private readonly Text lbEnemyName;
    private readonly Text lbEnemyPower;
    private readonly BattleTeamView enemyTeamView;

    [NotCopied]
    private BattleMissionData data;

    [NotCopied]
    private CampaignMission info;

    [NotCopied]
    private BattleCreatureDesc[] enemyCreatures = [];

    protected override string LocName => data.LocName;

    protected override string LocDescription => data.LocDescription;

    protected override RewardDataList? Rewards => data.Rewards;

    protected override ResPriceData? Price => data.Price;

    protected override string ContinueButtonText => Localizer.Get(LocKeys.campaignContinueButtonText);

    private float EnemyTeamPower => enemyCreatures.Sum(x => x.CurrentBattlePower);

    protected override void InitData()
    {
        var args = NeededArgs<WindowArgs>();
        (data, info) = (args.Data, args.Info);
        enemyCreatures = info.EnemyTeamGeneratedData.ToBattleTeam();
        lbEnemyName.Value = data.LocEnemyName;
        lbEnemyPower.Value = $"{EnemyTeamPower:0}";
        enemyTeamView.Init(enemyCreatures, canUpgrade: false, processCreaturesUnavailableForGladiatorArena: false);
    }

    protected override async Task<bool> DoPlayAsync()
    {
        if (!await TeamEditingWindow.AskForTeamAsync(BattleType.Mission, TeamEditingWindow.WindowType.Campaign, EnemyTeamPower) || !await CheckResourcesAsync())
            return false;
        var battle = BattleDesc.OfPlayer(BattleType.Mission);
        battle.Mission = data.ToDesc();
        battle.CampaignType = curCampaingType;
        battle.ExplicitArenaId = data.ArenaIndex;
        battle.EnemyLevel = info.EnemyLevel;
        battle.EnemyName = DataProtection.Encrypt(data.LocEnemyName);
        battle.EnemyBattlePower = EnemyTeamPower;
        battle.EnemyCreatures = enemyCreatures;
        if (!await StateManager.CanBattleAsync(battle) || !await Client.S.Profile.BeginMissionBattleAsync(curCampaingType, data.ToDesc()))
            return false;
        StateManager.S.SwitchToBattleAsync(battle).RunInParrallel(configureAwait: true);
        return true;
    }

    public sealed class WindowArgs : CampaignWindowArgs
    {
        public required BattleMissionData Data { get; init; }

        /// <summary>How far the player is with it.</summary>
        public required CampaignMission Info { get; init; }
    }
}
