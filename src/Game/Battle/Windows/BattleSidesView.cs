using OrvikClient.Logic;
using OrvikClient.Platform;
using RuvAzor.Host;

namespace OrvikClient.Battle;

/// <summary>Both sides of a battle in a window: who, how strong, and with whom.</summary>
public sealed class BattleSidesView : Component
{
    private readonly Text lbEnemyLevel;
    private readonly Text lbEnemyName;
    private readonly Text lbEnemyPower;
    private readonly Text lbPlayerLevel;
    private readonly Text lbPlayerName;
    private readonly Text lbPlayerPower;
    private readonly BattleTeamView enemyTeamView;
    private readonly BattleTeamView playerTeamView;

    /// <param name="battle">Whose sides.</param>
    /// <param name="marksFallen">Those who have fallen among gladiators.</param>
    public void Show(BattleDesc battle, bool marksFallen)
    {
        lbEnemyLevel.Value = $"{battle.EnemyLevel}";
        lbEnemyName.Value = DataProtection.Decrypt(battle.EnemyName) is { Length: > 0 } name ? FormatUtils.Plain(name) : battle.FindLeader()?.LocName ?? "";
        lbEnemyPower.Value = $"{battle.EnemyBattlePower:0}";
        lbPlayerLevel.Value = $"{battle.PlayerLevel}";
        lbPlayerName.Value = FormatUtils.Plain(battle.PlayerName ?? "");
        lbPlayerPower.Value = $"{battle.PlayerBattlePower:0}";
        enemyTeamView.Init(battle.EnemyCreatures ?? [], canUpgrade: false, marksFallen);
        playerTeamView.Init(battle.PlayerCreatures ?? [], canUpgrade: false, marksFallen);
    }
}
