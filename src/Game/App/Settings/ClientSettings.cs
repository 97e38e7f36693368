using OrvikClient.Logic;
using OrvikClient.Map;

namespace OrvikClient.App;

/// <summary>The small things that the client keeps from one start to the next: <c>ClientSettings.VertInversion.Value = true</c>.</summary>
public static class ClientSettings
{
    private static readonly List<IStoredValue> All = [];

    /// <summary>How the magic is aimed.</summary>
    public enum CatchMode
    {
        Joystick = 1,
        StaticControls = 2,
        RotatingControls = 3,
    }

    /// <summary>What a double tap does while catching.</summary>
    public enum DoubleClickMode
    {
        NoAction = 0,
        ChangeMagic = 1,
    }

    public static StoredValue<bool> IsArModeEnabled { get; } = Add<bool>(nameof(IsArModeEnabled), false, ofPlayer: false);

    /// <summary>The player whose values the others are.</summary>
    public static StoredValue<long> PlayerId { get; } = Add<long>(nameof(PlayerId), 0, ofPlayer: false);

    public static StoredValue<bool> VideoViewed { get; } = Add<bool>(nameof(VideoViewed), false, ofPlayer: false);

    /// <summary>Percent.</summary>
    public static StoredValue<float> VertSensitivity { get; } = Add<float>(nameof(VertSensitivity), 60, ofPlayer: false);

    /// <summary>Percent.</summary>
    public static StoredValue<float> HorSensitivity { get; } = Add<float>(nameof(HorSensitivity), 75, ofPlayer: false);

    public static StoredValue<bool> VertInversion { get; } = Add<bool>(nameof(VertInversion), false, ofPlayer: false);

    public static StoredValue<bool> AREnabled { get; } = Add<bool>(nameof(AREnabled), false, ofPlayer: false);

    public static StoredValue<CatchMode> CatchControlsMode { get; } = Add<CatchMode>("CatchMode", CatchMode.Joystick, ofPlayer: false);

    public static StoredValue<DoubleClickMode> DoubleClickControlMode { get; } = Add<DoubleClickMode>(nameof(DoubleClickControlMode), DoubleClickMode.ChangeMagic, ofPlayer: false);

    /// <summary>The battle that runs; one found at the start was interrupted.</summary>
    public static StoredValue<BattleDesc?> ActiveBattle { get; } = Add<BattleDesc?>(nameof(ActiveBattle), null, ofPlayer: true);

    /// <summary>A lost gladiator battle gives up the reward that is still to be claimed.</summary>
    public static StoredValue<bool> GladiatorArenaForfeitRewardAutomatically { get; } = Add<bool>(nameof(GladiatorArenaForfeitRewardAutomatically), false, ofPlayer: true);

    /// <summary>A gladiator battle was won, and its reward is not claimed yet.</summary>
    public static StoredValue<bool> GladiatorArenaNeedToProcessVictory { get; } = Add<bool>(nameof(GladiatorArenaNeedToProcessVictory), false, ofPlayer: true);

    /// <summary>The offer to restore the energy holds now.</summary>
    public static StoredValue<bool> CanShowEnergySpecialOffer { get; } = Add<bool>(nameof(CanShowEnergySpecialOffer), false, ofPlayer: true);

    public static StoredValue<bool> PermissionWindowShown { get; } = Add<bool>(nameof(PermissionWindowShown), false, ofPlayer: false);

    public static StoredValue<bool> GPSPermissionChecked { get; } = Add<bool>("GPSPermissionChecking", false, ofPlayer: false);

    /// <summary>The player has yet to say where he is.</summary>
    public static StoredValue<bool> ShouldAskForPlace { get; } = Add<bool>(nameof(ShouldAskForPlace), false, ofPlayer: true);

    /// <summary>When the bonus packs became active whose offer the player has seen.</summary>
    public static StoredValue<DateTime[]> ReportedShopPacks { get; } = Add<DateTime[]>(nameof(ReportedShopPacks), [], ofPlayer: true);

    /// <summary>The bonus packs of events whose offer the player has seen.</summary>
    public static StoredValue<EventLinkedBonusPackActivationData[]> ReportedEventLinkedShopPacks { get; } = Add<EventLinkedBonusPackActivationData[]>(nameof(ReportedEventLinkedShopPacks), [], ofPlayer: true);

    /// <summary>Where the player stood last.</summary>
    public static StoredValue<Coordinates?> LastKnownPosition { get; } = Add<Coordinates?>(nameof(LastKnownPosition), null, ofPlayer: true);

    /// <summary>Where the map began; the way from there is measured.</summary>
    public static StoredValue<Coordinates?> LastKnownInitialPosition { get; } = Add<Coordinates?>(nameof(LastKnownInitialPosition), null, ofPlayer: true);

    /// <summary>The player has yet to hear that the map begins elsewhere.</summary>
    public static StoredValue<bool> ShouldNotifyPositionChange { get; } = Add<bool>(nameof(ShouldNotifyPositionChange), false, ofPlayer: true);

    /// <summary>The map follows the position receiver.</summary>
    public static StoredValue<bool> IsGPSLocationMode { get; } = Add<bool>(nameof(IsGPSLocationMode), false, ofPlayer: true);

    /// <summary>The player goes to the receiver's position as soon as there is one.</summary>
    public static StoredValue<bool> ShouldSetGPSPosition { get; } = Add<bool>(nameof(ShouldSetGPSPosition), false, ofPlayer: true);

    public static StoredValue<Coordinates?> InitialGPSPosition { get; } = Add<Coordinates?>(nameof(InitialGPSPosition), null, ofPlayer: true);

    public static StoredValue<Coordinates?> ActualGPSPosition { get; } = Add<Coordinates?>("ActualGPSPosition ", null, ofPlayer: true);

    /// <summary>The player has sent himself somewhere by a click on the ground, and needs no hint how.</summary>
    public static StoredValue<bool> HasWalked { get; } = Add<bool>(nameof(HasWalked), false, ofPlayer: true);

    /// <summary>From then on the map may begin elsewhere again.</summary>
    public static StoredValue<long> NextPositionUpdateTimeTicks { get; } = Add<long>("NextPositionUpdateTime", 0, ofPlayer: true);

    /// <summary>An assault was decided and waits for its enemy.</summary>
    public static StoredValue<bool> ShouldProcessEnemyAssault { get; } = Add<bool>(nameof(ShouldProcessEnemyAssault), false, ofPlayer: true);

    public static StoredValue<bool> ShouldShowEnemyAssault { get; } = Add<bool>(nameof(ShouldShowEnemyAssault), false, ofPlayer: true);

    public static StoredValue<long> LastEnemyAssaultTimeTicks { get; } = Add<long>(nameof(LastEnemyAssaultTimeTicks), 0, ofPlayer: true);

    /// <summary>Sent with the next search, and replaced by what the lobby answers.</summary>
    public static StoredValue<short> DuelsNextVariantIndex { get; } = Add<short>(nameof(DuelsNextVariantIndex), 0, ofPlayer: true);

    /// <summary>Sent with the next search, and replaced by what the lobby answers.</summary>
    public static StoredValue<short> MatchmakingNextVariantIndex { get; } = Add<short>(nameof(MatchmakingNextVariantIndex), 0, ofPlayer: true);

    /// <summary>The build that last reached the lobby.</summary>
    public static StoredValue<int> LastOnlineBuildVersion { get; } = Add<int>(nameof(LastOnlineBuildVersion), 0, ofPlayer: false);

    /// <summary>The lobby's profile that the one on this computer has left behind.</summary>
    public static StoredValue<string> SettledLobbyProfile { get; } = Add<string>(nameof(SettledLobbyProfile), "", ofPlayer: false);

    /// <summary>The player has chosen between the local and the lobby's profile.</summary>
    public static StoredValue<bool> ProfileSelectWindowShown { get; } = Add<bool>(nameof(ProfileSelectWindowShown), false, ofPlayer: false);

    public static StoredValue<long> LastNewsWindowVisibilityTime { get; } = Add<long>(nameof(LastNewsWindowVisibilityTime), 0, ofPlayer: false);

    public static void LoadAll() => All.ForEach(x => x.LoadValue());

    public static void ClearAll() => All.ForEach(x => x.Clear());

    /// <summary>Forgets what belongs to one player.</summary>
    public static void ClearProfileValues() => All.FindAll(x => x.ClearOnProfileChanged).ForEach(x => x.Clear());

    private static StoredValue<T> Add<T>(string key, T missing, bool ofPlayer)
    {
        var value = new StoredValue<T>(key, missing, ofPlayer);
        All.Add(value);
        return value;
    }
}
