using OrvikClient.Arena;
using OrvikClient.Battle;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.MapUI;

/// <summary>A mine shaft: its defenders, or what it yields since the player has freed it.</summary>
public sealed partial class MapMineShaftInfoPanel : MapInfoPanel
{
    private readonly SceneObject btLiberate;
    private readonly SceneObject btSetTeam;
    private readonly SceneObject btCollectResources;
    private readonly BattleTeamView teamView;
    private readonly Text lbPowerValue;
    private readonly Image protectedStateRewardImage;
    private readonly SceneObject lbProtectedStateNotCapturedStatus;
    private readonly Text lbProtectedStateCapturedMineShaftsLimit;
    private readonly Text lbProtectedStateRewardAmount;
    private readonly SceneObject pDefenders;
    private readonly SceneObject pProtected;
    private readonly SceneObject pActive;

    [NotCopied]
    private MapMineShaftInfo mineShaftInfo;

    [NotCopied]
    private MineShaftData data;

    [NotCopied]
    private (BattleCreatureDesc[] Team, float Power) defenders = ([], 0);

    private static bool IsBelowLimit => Server.S.Map.GetCapturedMineShaftsCount() < StaticData.S.Settings.CapturedMineShaftsLimit;

    public void Show(MapMineShaftInfo mineShaftInfo, MineShaftData data, int distance)
    {
        (this.mineShaftInfo, this.data) = (mineShaftInfo, data);
        Open(distance);
        Client.S.Profile.UpdateMineShaftTeam(mineShaftInfo);
        UpdateView();
        Client.S.GameEvents.OnSecondsTick -= OnSecondsTick;
        Client.S.GameEvents.OnSecondsTick += OnSecondsTick;
    }

    public void UpdateView()
    {
        var state = mineShaftInfo.State;
        bool isProtected = state == MineShaftStates.Protected, canLiberate = isProtected && IsBelowLimit;
        ShowHeader(HeaderKind.MineShaft, data.LocName);
        pDefenders.SetActive(isProtected);
        pProtected.SetActive(isProtected);
        pActive.SetActive(state == MineShaftStates.Active);
        var reward = data.GetReward();
        string? icon = reward == null ? null : GlobalSettings.S.FindParameters(reward.Type)?.defaultIcon;
        foreach (var image in new[] { protectedStateRewardImage, actvieStateRemainingResourcesImage, actvieStateAvailableResourcesImage })
        {
            image.Src = icon;
            image.Owner.SetActive(reward != null);
        }

        lbProtectedStateRewardAmount.Owner.SetActive(reward != null);
        lbProtectedStateRewardAmount.Value = $"{data.GetTotalAmount()}";
        lbProtectedStateNotCapturedStatus.SetActive(canLiberate);
        lbProtectedStateCapturedMineShaftsLimit.Owner.SetActive(isProtected && !canLiberate);
        lbProtectedStateCapturedMineShaftsLimit.Value =
            Localizer.Get(new LocKey("MineShaft/ProtectedState/MineShaftsLimit"), LocTag.Amount.To(StaticData.S.Settings.CapturedMineShaftsLimit));
        if (isProtected)
            defenders = ShowTeam(mineShaftInfo.DefendersTeamGeneratedData, teamView, lbPowerValue);
        UpdateActiveStateView();
        btLiberate.SetActive(canLiberate && IsInRange);
        // Nobody can be sent there: a button that does nothing would only puzzle.
        btSetTeam.SetActive(false);
        ShowDistance(!IsInRange, !IsInRange);
        UpdateLayout();
    }

    public void OnCaptureClick()
    {
        var battle = BattleDesc.OfPlayer(BattleType.MineShaftCapture);
        battle.MapItem = mineShaftInfo.ToDesc();
        battle.ExplicitArenaId = data.ArenaIndex;
        battle.MineShaftDataId = data.DataId;
        battle.EnemyLevel = mineShaftInfo.DefendersTeamLevel;
        battle.EnemyName = DataProtection.Encrypt(Localizer.Get(LocKeys.mineShaftBattleDefendersName));
        battle.EnemyBattlePower = defenders.Power;
        battle.EnemyCreatures = defenders.Team;
        WindowManager.S.PushWindowOnce<MineShaftBattlePreviewWindow>(new MineShaftBattlePreviewWindow.WindowArgs { Data = data, BattleDesc = battle });
    }

    public void OnInfoClick() => ShowPossibleRewards(
        data.Rewards, data.LocName, Localizer.Get(LocKeys.mineShaftMiningPeriodInfo, LocTag.Time.To(data.FormatPeriod(LocKeys.minutes, LocKeys.hours))));

    public override void OnBeforeClose()
    {
        if (Client.S?.GameEvents is { } events)
            events.OnSecondsTick -= OnSecondsTick;
        base.OnBeforeClose();
    }
}
