using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.Map;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.MainScreen;

/// <content>What is open to the player already.</content>
public sealed partial class TopPanelOverlay
{
    private const int TeamSize = 3;
    private const int MinLevelForDuels = 6;
    private const int MinLevelForMapLayers = 4;
    public const int MinLevelForIncubation = 5;

    private static int Level => ClientProfile.S.Progress.Level;

    private static bool IsOnline => Client.S.Lobby.IsConnected;

    /// <summary>The player has a whole team.</summary>
    public static bool CanAccessArenaModeByCreatures() => ClientProfile.S.Collection.Creatures.Count(
        x => x.CollectionState == CreatureCollectionState.Collected && StaticData.S.Creatures.ContainsKey(x.DataRef)) >= TeamSize;

    public static bool IsArenaAvailable() => IsOpenFrom(x => x.MinLevelForArenaMode) && CanAccessArenaModeByCreatures();

    public static bool IsArenaAvailableWithConnection() => IsArenaAvailable() && IsOnline;

    public static bool IsGladiatorArenaAvailable() => IsOpenFrom(x => x.MinLevelForGladiatorArenaMode) && CanAccessArenaModeByCreatures();

    public static bool IsGladiatorArenaAvailableWithConnection() => IsGladiatorArenaAvailable() && IsOnline;

    public static bool IsChaosDungeonAvailableWithConnection() => IsOpenFrom(x => x.MinLevelForChaosDungeonArenaMode) && IsOnline;

    public static bool IsCampaignAvailable(bool wasTutorialCompleted, int playerLevel) =>
        wasTutorialCompleted && playerLevel >= StaticData.S.Settings.MinLevelForCampaign;

    /// <summary>Duelists come from the lobby, or from the game itself where it is played without one.</summary>
    public static bool IsDuelAvailable() =>
        Client.S.Profile.GetTeamCloneByType(BattleTeamType.Arena)?.Count(x => x > 0) >= TeamSize
        && TutorialManager.TutorialCompleted
        && Level >= MinLevelForDuels
        && (!GlobalSettings.S.Settings.enableRemoteServer || IsOnline);

    /// <summary>The other world.</summary>
    public static bool IsMapLayersAvailable() => TutorialManager.TutorialCompleted && Level >= MinLevelForMapLayers;

    public static bool IsExorcismAvailable() => IsOpenFrom(x => x.MinLevelForExorcism);

    public static bool IsCreatureExchangeAvailable() => IsOpenFrom(x => x.CreaturesExchangeMinPlayerLevel);

    public static bool IsPlayerLevelAvailableForIncubation() => Level >= MinLevelForIncubation;

    public static bool CanShowAutoCatchingBanner() => IsOpenFrom(x => x.AutoCatchingBannerMinLevel);

    /// <summary>Something that was put off may appear now, be it a message, a hint or an offer: the player looks at the free map.</summary>
    public static bool CanShowTutorialMessage() =>
        TutorialOverlay.S is { HasHintsVisible: false, IsMessageVisible: false }
        && DialogOverlay.S is not { IsDialogVisible: true }
        && NetworkOverlay.S is not { IsDialogVisible: true }
        && S is { WindowMode: MainWindowModeType.Map, MapSelectVisible: false }
        && WindowManager.S.IsTopWindow<MainWindow>()
        && MapPlaceManager.S?.SelectedPlace == null
        && !StateManager.IsSwitchingState
        && LoadingOverlay.S is not { IsFullScreenVisible: true }
        && ClientProfile.S.Tutorial.IsTutorialCompleted;

    private static bool IsOpenFrom(Func<SettingsData, int> level) =>
        TutorialManager.TutorialCompleted && StaticData.S is { } data && Level >= level(data.Settings);
}
