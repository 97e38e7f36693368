using LibCore.Running;
using OrvikClient.Arena;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.App;

/// <summary>Whoever comes back after hours may find that another player has challenged him. The news tell it, and lead to the battle.</summary>
public static class EnemyAssaultController
{
    private static readonly LogCat Log = new("EnemyAssaultManager");
    private static readonly PerGame<Action<bool>?> ShouldShowChanged = new(() => null);

    public static event Action<bool> OnShouldShowEnemyAssaultChanged
    {
        add => ShouldShowChanged.Value += value;
        remove => ShouldShowChanged.Value -= value;
    }

    /// <summary>Somebody waits for the player's answer.</summary>
    public static bool ShouldShowEnemyAssault
    {
        get => ClientSettings.ShouldShowEnemyAssault.Value;
        set
        {
            ClientSettings.ShouldShowEnemyAssault.Value = value;
            ShouldShowChanged.Value?.Invoke(value);
        }
    }

    /// <summary>Called once, when the game has loaded.</summary>
    public static void Initialize() => EnemyAssaultManager.OnDataChanged += static data =>
    {
        if (data != null && ClientSettings.ShouldProcessEnemyAssault.Value)
            ProcessEnemyAssault();
    };

    /// <param name="lastActivityTimeTicks">By the rules' clock; 0 when it is not known.</param>
    public static void ProcessPlayerReturn(long lastActivityTimeTicks)
    {
        if (lastActivityTimeTicks == 0)
        {
            Log.Log("Player return can't be processed - first game start after local data removal");
            return;
        }

        if (!TopPanelOverlay.IsDuelAvailable())
        {
            Log.Log("Player return can't be processed - duel is not available");
            return;
        }

        var settings = StaticData.S.Settings;
        double inactive = TimeSpan.FromTicks(GameplayTime.UtcTicks - lastActivityTimeTicks).TotalSeconds;
        float limit = settings.EnemyAssaultMinInactivityPeriodMinutes * 60;
        if (inactive < limit)
        {
            Log.Log($"Player return was not processed: inactivity seconds {inactive} < {limit}");
        }
        else if (RandomExtensions.RandomPercent() > settings.EnemyAssaultProbability)
        {
            Log.Log("Enemy assault data reset - probability check failed");
            Reset();
        }
        else if (EnemyAssaultManager.Data != null)
        {
            ProcessEnemyAssault();
        }
        else
        {
            ClientSettings.ShouldProcessEnemyAssault.Value = true;
        }
    }

    public static void ProcessEnemyAssault()
    {
        ClientSettings.ShouldProcessEnemyAssault.Value = false;
        ClientSettings.LastEnemyAssaultTimeTicks.Value = GameplayTime.UtcTicks;
        ShouldShowEnemyAssault = true;
    }

    /// <summary>The challenge is over, or was never made.</summary>
    public static void Reset()
    {
        EnemyAssaultManager.Data = null;
        ClientSettings.ShouldProcessEnemyAssault.Value = false;
        ShouldShowEnemyAssault = false;
    }

    /// <summary>The player takes up the challenge.</summary>
    public static void InitiateRevengeBattle()
    {
        if (EnemyAssaultManager.Data is not { } enemy)
            return;
        WindowManager.S.PushWindowOnce<BattlePreviewWindow>(new BattlePreviewWindow.WindowArgs
        {
            Title = Localizer.Get(LocKeys.enemyAssaultBattlePreviewWindowTitle),
            BattleType = BattleType.EnemyAssault,
            BattleArenaModeType = BattleArenaModeType.Arena,
            BattleDesc = enemy.ToBattleDesc(BattleType.EnemyAssault),
            Rewards = StaticData.S.Settings.EnemyAssaultBattleVictoryRewards,
        });
    }
}
