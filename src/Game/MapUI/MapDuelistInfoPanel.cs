using System.Globalization;
using OrvikClient.Arena;
using OrvikClient.Battle;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.MapUI;

/// <summary>Another player's likeness, ready for a duel.</summary>
public sealed class MapDuelistInfoPanel : MapInfoPanel
{
    private readonly SceneObject pBattle;
    private readonly BattleTeamView duelistTeamView;
    private readonly Text lbPowerValue;

    [NotCopied]
    private RewardDataList? rewards;

    [NotCopied]
    private BattleDesc battleDesc;

    /// <param name="duelistInfo">With the battle data that it came with.</param>
    /// <param name="rewards">What a victory may bring.</param>
    /// <param name="distance">Metres from the player.</param>
    public void Show(MapDuelistInfo duelistInfo, RewardDataList? rewards, int distance)
    {
        this.rewards = rewards;
        battleDesc = duelistInfo.BattleData!.ToBattleDesc(BattleType.Duel);
        battleDesc.MapItem = duelistInfo.ToDesc();
        Open(distance);
        ShowHeader(HeaderKind.Plain, FormatUtils.Plain(DataProtection.Decrypt(battleDesc.EnemyName) ?? ""));
        lbPowerValue.Value = battleDesc.EnemyBattlePower.ToString(CultureInfo.InvariantCulture);
        duelistTeamView.Init(battleDesc.EnemyCreatures ?? [], canUpgrade: false, processCreaturesUnavailableForGladiatorArena: false);
        ShowDistance(!IsInRange, !IsInRange);
        pBattle.SetActive(IsInRange);
        UpdateLayout();
    }

    public void OnBattleClick() => WindowManager.S.PushWindowOnce<BattlePreviewWindow>(new BattlePreviewWindow.WindowArgs
    {
        BattleType = BattleType.Duel,
        Title = Localizer.Get(LocKeys.duelPreviewWindowTitle),
        BattleArenaModeType = BattleArenaModeType.Arena,
        BattleDesc = battleDesc,
        Rewards = rewards,
    });

    public void OnInfoClick()
    {
        if (rewards != null)
            ShowPossibleRewards(rewards, LocKeys.informationText);
    }
}
