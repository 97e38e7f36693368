using OrvikClient.Battle;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Arena;

/// <content>The three ways to fight, each open or with the reason why not.</content>
public sealed partial class ArenaWindow
{
    private readonly RectNode arenaModeRefPoint;
    private readonly RectNode gladiatorArenaModeRefPoint;
    private readonly RectNode chaosDungeonModeRefPoint;
    private readonly BattleArenaModeListItem itemPrefab;

    [NotCopied]
    private readonly Dictionary<BattleArenaModeType, BattleArenaModeListItem> modeItems = [];

    /// <summary>Leads to a battle of this kind.</summary>
    /// <param name="bamType">The way to fight.</param>
    /// <param name="autoStart">The loading screen stays until there is something to see.</param>
    public static async Task StartBattleAsync(BattleArenaModeType bamType, bool autoStart)
    {
        try
        {
            await (bamType switch
            {
                BattleArenaModeType.ChaosDungeon => ShowPreviewAsync(
                    BattleType.ChaosDungeon, bamType, null, ChaosDungeon.FindPreset()?.LocName, Settings.ChaosDungeonRewardsWin),
                BattleArenaModeType.GladiatorArena => PrepareGladiatorBattleAsync(blockInput: !autoStart),
                _ => PrepareArenaBattleAsync(blockInput: !autoStart),
            });
        }
        finally
        {
            if (autoStart)
                await LoadingOverlay.S.HideLoadingScreenAsync(animated: true);
        }
    }

    private static async Task PrepareArenaBattleAsync(bool blockInput)
    {
        if (await FindOpponentAsync(BattleType.Arena, BattleArenaModeType.Arena, blockInput) is { } battle)
            await ShowPreviewAsync(battle.BattleType, BattleArenaModeType.Arena, battle, null, Settings.BattleRewardsWin);
    }

    private static async Task PrepareGladiatorBattleAsync(bool blockInput)
    {
        if (await FindOpponentAsync(BattleType.GladiatorArena, BattleArenaModeType.GladiatorArena, blockInput) is { } battle)
            await WindowManager.S.PushWindowAndWaitToShownAsync<GladiatorArenaBattlePreviewWindow>(
                new GladiatorArenaBattlePreviewWindow.WindowArgs { Battle = battle });
    }

    /// <summary>None, too, when the player has left the arena meanwhile.</summary>
    private static async Task<BattleDesc?> FindOpponentAsync(BattleType type, BattleArenaModeType mode, bool blockInput)
    {
        var found = await SearchBattleAsync(firstTime: true, type, mode, blockInput);
        return WindowManager.S.IsInStack<ArenaWindow>() ? found.battleData : null;
    }

    private static Task ShowPreviewAsync(BattleType type, BattleArenaModeType mode, BattleDesc? battle, string? title, RewardDataList? rewards) =>
        WindowManager.S.PushWindowAndWaitToShownAsync<BattlePreviewWindow>(new BattlePreviewWindow.WindowArgs
        {
            Title = title ?? Localizer.Get(LocKeys.arenaCommonTitle),
            BattleType = type,
            BattleArenaModeType = mode,
            BattleDesc = battle,
            Rewards = rewards,
            AllowOpponentChanging = true,
        });

    private void InitCurrentBattleModes()
    {
        UpdateArenaMode();
        UpdateChaosDungeonMode();
        UpdateGladiatorMode();
    }

    private void UpdateArenaMode() => ShowMode(
        BattleArenaModeType.Arena,
        arenaModeRefPoint,
        Localizer.Get(LocKeys.arenaCommonTitle),
        Localizer.Get(LocKeys.arenaCommonDescription),
        TopPanelOverlay.IsArenaAvailableWithConnection() ? null : FindObstacle(Settings.MinLevelForArenaMode, needsTeam: true));

    /// <summary>It counts down to the end of the season, when there is one.</summary>
    private void UpdateGladiatorMode()
    {
        bool isOpen = TopPanelOverlay.IsGladiatorArenaAvailableWithConnection();
        ShowMode(
            BattleArenaModeType.GladiatorArena,
            gladiatorArenaModeRefPoint,
            Localizer.Get(LocKeys.arenaGladiatorsTitle),
            Localizer.Get(LocKeys.arenaGladiatorsDescription),
            isOpen ? null : FindObstacle(Settings.MinLevelForGladiatorArenaMode, needsTeam: true),
            isOpen && Client.S.Leaderboards.GetLeaderboardResetTime(LeaderboardTypes.GladiatorArena, out var end) ? end - ServerTime.UtcNow : default);
    }

    private void UpdateChaosDungeonMode()
    {
        bool isOpen = TopPanelOverlay.IsChaosDungeonAvailableWithConnection();
        var preset = isOpen ? ChaosDungeon.FindPreset() : null;
        ShowMode(
            BattleArenaModeType.ChaosDungeon,
            chaosDungeonModeRefPoint,
            preset?.LocName ?? Localizer.Get(LocKeys.arenaChaosDungeonDefaultTitle),
            preset == null ? "" : ChaosDungeon.Describe(preset),
            isOpen ? null : FindObstacle(Settings.MinLevelForChaosDungeonArenaMode, needsTeam: false),
            isOpen ? TimeSpan.FromTicks(ClientProfile.S.Arena.NextChaosDungeonModeTimeUtc - GameplayTime.UtcTicks) : default);
    }

    /// <summary>What the player lacks to fight there; empty for what can't be put into words.</summary>
    private static string FindObstacle(int minLevel, bool needsTeam) =>
        ClientProfile.S.Progress.Level < minLevel ? Localizer.Get(LocKeys.arenaDescLockedByLevelInfo, LocTag.Level.To(minLevel))
        : needsTeam && !TopPanelOverlay.CanAccessArenaModeByCreatures() ? Localizer.Get(LocKeys.arenaDescLockedByNoCreatures)
        : !IsOnline ? Localizer.Get(LocKeys.arenaDescLockedByNoConnection)
        : "";

    /// <param name="mode">The way to fight.</param>
    /// <param name="place">Where its banner stands.</param>
    /// <param name="title">Its name.</param>
    /// <param name="info">What it is about.</param>
    /// <param name="obstacle">Why it is closed; none when it is open.</param>
    /// <param name="timeLeft">Until it changes.</param>
    private void ShowMode(BattleArenaModeType mode, RectNode place, string title, string info, string? obstacle, TimeSpan timeLeft = default)
    {
        if (GlobalSettings.S.LoadArenaBattleModeParams(mode) is not { } looks)
        {
            Log.LogError($"Error! Wrong battle arena prefab name {mode}");
            return;
        }

        if (!modeItems.TryGetValue(mode, out var item))
        {
            modeItems[mode] = item = itemPrefab.Instantiate(place);
            item.Owner.SetActive(true);
        }

        item.Init(new BattleArenaModeItemCtx
        {
            arenaBattleModeType = mode,
            BannerImage = looks.bannerImage is { } name ? Engine.Resources.Load<Texture>(name) : null,
            TitleColor = looks.titleColor,
            bgColor = looks.bgColor,
            timerFrameColor = looks.timerFrameColor,
            Title = title,
            Info = obstacle ?? info,
            TimeSec = (int)timeLeft.TotalSeconds,
            isLocked = obstacle != null,
            onClickCallback = obstacle == null ? OnArenaBattleModeClick : null,
        });
    }
}
