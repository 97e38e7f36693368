using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Battle;

/// <content>Tells the rules how a battle ended, and shows the player what has come of it.</content>
public sealed partial class BattleManager
{
    private const string CannotReportKey = "Battle/CannotReport";

    /// <summary>Settles a battle without its scene, and waits until the player has seen the result.</summary>
    /// <param name="isGameStart">The battle was interrupted when the game ended.</param>
    public static Task ProcessResultAsync(BattleDesc desc, bool isWin, bool isGameStart) =>
        ShowResultAsync(ReportAsync(desc, isWin), desc, isWin, isGameStart);

    /// <summary>The battle is over; among gladiators a reward may now wait for the player's answer.</summary>
    public static void SettleStored(BattleDesc desc, bool isWin)
    {
        if (!IsStored(desc.BattleType))
            return;
        ClientSettings.ActiveBattle.Value = null;
        if (desc.BattleType != BattleType.GladiatorArena)
            return;
        ClientSettings.GladiatorArenaNeedToProcessVictory.Value = isWin;
        ClientSettings.GladiatorArenaForfeitRewardAutomatically.Value = !isWin && Profile.GetCurrentGladiatorArenaRewardData() != null;
    }

    /// <summary>These count as lost when the game ends before they do.</summary>
    private static bool IsStored(BattleType type) => type is BattleType.Arena or BattleType.Duel or BattleType.GladiatorArena or BattleType.EnemyAssault;

    private static async Task<BattleCompletedRes?> ReportAsync(BattleDesc desc, bool isWin)
    {
        Log.Log($"ProcessResultAsync: {desc} win={isWin}");
        if (desc.BattleType == BattleType.Debug)
            return null;
        int duelistPoints = ClientProfile.S.GetResource(ResourceType.DuelistPoints);
        var reply = await SendAsync(desc, isWin);

        // The rules tell the old rating of the arena only.
        if (desc.BattleType is BattleType.Duel or BattleType.EnemyAssault)
            reply.OldRating = duelistPoints;
        TrackResult(desc, isWin, reply);
        return reply;
    }

    private static Task<BattleCompletedRes> SendAsync(BattleDesc desc, bool isWin)
    {
        var parameters = GlobalSettings.S.BattleParameters;
        int duelistPoints = parameters.GetDuelistPointsDelta(desc.PlayerBattlePower, desc.EnemyBattlePower, isWin);
        switch (desc.BattleType)
        {
            case BattleType.Arena:
                return Profile.BattleCompletedAsync(isWin, parameters.GetRatingDelta(desc.PlayerBattlePower, desc.EnemyBattlePower, isWin));
            case BattleType.Mission:
                return Profile.BattleCompletedAsync(isWin, desc.CampaignType!.Value, desc.Mission!.Value);
            case BattleType.Amulet:
                return Profile.BattleAmuletCompletedAsync(isWin, desc.BossDataId!.Value);
            case BattleType.Duel:
                return Profile.BattleDuelCompletedAsync(isWin, duelistPoints, desc.MapItem!.Value);
            case BattleType.BossBattle:
                return Profile.BossBattleCompletedAsync(isWin, desc.BossBattleDataId!.Value, desc.MapItem!.Value);
            case BattleType.PointOfInterestBossBattle:
                return Profile.PointOfInterestBossBattleCompletedAsync(isWin, desc.POIType!.Value, desc.MapItem!.Value);
            case BattleType.GladiatorArena:
                return Profile.GladiatorArenaBattleCompletedAsync(
                    isWin, isWin ? [.. desc.PlayerCreatures!.Where(static x => x.WasKilled).Select(static x => x.DataRef)] : []);
            case BattleType.EnemyAssault:
                float multiplier = isWin ? StaticData.S.Settings.EnemyAssaultBattleVictoryDuelistPointsMuliplier : 1;
                return Profile.BattleEnemyAssaultCompletedAsync(isWin, (int)MathF.Round(duelistPoints * multiplier));
            case BattleType.MineShaftCapture:
                return Profile.MineShaftBattleCompletedAsync(isWin, desc.MapItem!.Value);
            case BattleType.ChaosDungeon:
                return Profile.BattleChaosDungeonCompletedAsync(isWin);
            default:
                throw new ArgumentOutOfRangeException(nameof(desc), desc.BattleType, "Nobody counts such battles");
        }
    }

    /// <returns>False when there was nothing to show.</returns>
    private static async Task<bool> ShowResultAsync(Task<BattleCompletedRes?> report, BattleDesc desc, bool isWin, bool isGameStart)
    {
        var (isHeard, reply) = await HearAsync(report, Log, CannotReportKey, Localizer.Get(isWin ? LocKeys.battleWinText : LocKeys.defeatText));
        if (!isHeard)
            return false;
        WindowManager.S.IsBattleWindowsBlurEnabled = isGameStart;
        if (MakeResultArgs(desc, isWin, isGameStart, reply) is not { } args)
            return false;
        await WindowManager.S.PushModalWindowAsync(args);
        return true;
    }

    private static BaseWindowArgs? MakeResultArgs(BattleDesc desc, bool isWin, bool isGameStart, BattleCompletedRes? reply)
    {
        var (rewards, rating) = (reply?.Rewards, reply?.OldRating);
        return (desc.BattleType, isWin) switch
        {
            (BattleType.GladiatorArena, true) => new GladiatorArenaBattleWinWindow.WindowArgs { Battle = desc, Rewards = rewards },
            (BattleType.GladiatorArena, false) when Profile.GetCurrentGladiatorArenaRewardData() != null =>
                new GladiatorArenaBattleLoseWindow.WindowArgs { Battle = desc },
            (BattleType.GladiatorArena, false) when isGameStart => null,
            (BattleType.MineShaftCapture, true) => new BattleMineShaftWinWindow.WindowArgs
            {
                Battle = desc,
                Data = StaticData.S.MineShafts.GetValueOrDefault(desc.MineShaftDataId ?? 0),
            },
            (BattleType.MineShaftCapture, false) => new BattleMineShaftLoseWindow.WindowArgs { Battle = desc },
            (_, true) => new BattleWinWindow.WindowArgs { Battle = desc, Rewards = rewards, OldRating = rating },
            _ => new BattleLoseWindow.WindowArgs { Battle = desc, Rewards = rewards, OldRating = rating },
        };
    }
}
