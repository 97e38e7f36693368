using OrvikClient.Arena;
using OrvikClient.Battle;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.MapUI;

/// <summary>A boss with its team.</summary>
public sealed class MapBossInfoPanel : MapInfoPanel
{
    private readonly SceneObject btBattle;
    private readonly BattleTeamView teamView;
    private readonly Text lbPowerValue;

    [NotCopied]
    private MapBossInfo bossInfo;

    [NotCopied]
    private BossData data;

    public void Show(MapBossInfo bossInfo, BossData data, int distance)
    {
        (this.bossInfo, this.data) = (bossInfo, data);
        Open(distance);
        ShowHeader(HeaderKind.Boss, data.LocName);
        ShowTeam(bossInfo.BossTeamGeneratedData, teamView, lbPowerValue);
        ShowDistance(!IsInRange, !IsInRange);
        btBattle.SetActive(IsInRange);
        UpdateLayout();
    }

    public void OnBattleClick() => Push(BossBattleWindow.Modes.Battle, BattleType.BossBattle);

    public void OnInfoClick() => Push(BossBattleWindow.Modes.Info, default);

    private void Push(BossBattleWindow.Modes mode, BattleType type) => WindowManager.S.PushWindowOnce<BossBattleWindow>(
        new BossBattleWindow.WindowArgs { Mode = mode, BattleType = type, Data = data, MapItemInfo = bossInfo });
}
