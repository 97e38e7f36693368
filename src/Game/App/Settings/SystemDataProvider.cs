using System.Globalization;
using OrvikClient.Arena;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Map;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.App;

/// <summary>What rules and client want to know of the device, the build and the screens.</summary>
public sealed class SystemDataProvider : ISystemDataProvider
{
    private const string GameDataVersionKey = "GameDataVersion";
    private const string AltProfileIndexKey = "AltProfileIndex";
    private const string ForbidProfileUploadKey = "ForbidProfileUpload";
    private const string DeviceKey = "DeviceId";
    private const int LongestNumber = 8;

    private static readonly LogCat Log = new("Core");

    private readonly Random rnd = LibCore.Running.MainThread.Current.Luck.NewRandom();
    private readonly PlayerFolder folder;

    public SystemDataProvider()
    {
        PersistentDataPath = Engine.Current.DataFolder;
        folder = new PlayerFolder(PersistentDataPath);
        Log.Log($"Application.persistentDataPath={PersistentDataPath}");
        DeviceId = UniqueIdentifier();
        GameDataVersion = Preferences.GetString(GameDataVersionKey);
    }

    public string DeviceId { get; }

    public RuvAzor.Data.Platform PlatformId => RuvAzor.Data.Platform.Android;

    public string NetworkClientVersion => GlobalVersionController.CurrentVersion?.major ?? "0.dev";

    public int BuildVersion => GlobalVersionController.CurrentVersion?.minor ?? 0;

    public int LastOnlineBuildVersion
    {
        get => ClientSettings.LastOnlineBuildVersion.Value;
        set => ClientSettings.LastOnlineBuildVersion.Value = value;
    }

    public string SettledLobbyProfile
    {
        get => ClientSettings.SettledLobbyProfile.Value;
        set => ClientSettings.SettledLobbyProfile.Value = value;
    }

    public bool CanShowDuelists => TopPanelOverlay.IsDuelAvailable();

    public string GameDataVersion { get; set; }

    public string PersistentDataPath { get; }

    /// <summary>The map tells it.</summary>
    public GeoCoordinates? LastPlayerPosition { get; set; }

    public short DuelsNextVariantIndex
    {
        get => ClientSettings.DuelsNextVariantIndex.Value;
        set => ClientSettings.DuelsNextVariantIndex.Value = value;
    }

    public short MatchmakingNextVariantIndex
    {
        get => ClientSettings.MatchmakingNextVariantIndex.Value;
        set => ClientSettings.MatchmakingNextVariantIndex.Value = value;
    }

    public float GameTime => Engine.Current.Frame.Time;

    /// <summary>Or it is about to begin.</summary>
    public bool IsBattleRunning => StateManager.S is { State: GameState.Battle } || WindowManager.S?.Windows.Any(static x => x is ILeadsToBattle) == true;

    /// <summary>Testers can play as several players.</summary>
    public int AltProfileIndex
    {
        get => Preferences.GetInt(AltProfileIndexKey);
        set => Preferences.Set(AltProfileIndexKey, value);
    }

    public bool ForbidProfileUpload
    {
        get => !BuildConfigManager.Config.IsPublicBuild && Preferences.GetInt(ForbidProfileUploadKey) == 1;
        set => Preferences.Set(ForbidProfileUploadKey, value ? 1 : 0);
    }

    private static Preferences Preferences => Engine.Current.Preferences;

    public void SaveGameDataVersion() => Preferences.Set(GameDataVersionKey, GameDataVersion);

    public bool CanShowCampaign(bool wasTutorialCompleted, int playerLevel) =>
        (wasTutorialCompleted || !GameManager.S.StartedFromInit) && playerLevel >= StaticData.S.Settings.MinLevelForCampaign;

    public List<MapPointOfInterestGeoData>? GetPointsOfIterestForQuad(GeoCoordinates quadPosition) => MapPointsOfInterestManager.GetQuadData(quadPosition);

    public bool IsValidNickname(string text) =>
        BadWordsController.S is not { } filter || filter.IsTextValid(text, BadWordsController.BadWordsFilteringModes.BAD_WORDS_ONLY, out _);

    public string GenerateNickname(long playerId)
    {
        if (GlobalSettings.S.BotNames is { } names)
            return names[rnd.Next(names.Length)];
        string number = playerId.ToString("00000000", CultureInfo.InvariantCulture);
        return $"Player_{number[..LongestNumber]}";
    }

    public float GetDuelConsecutiveVictoriesBattlePowerMultiplier(Random random, int consecutiveVictories) =>
        GlobalSettings.S.DuelsBattleParameters.GetConsecutiveVictoriesBattlePowerMultiplier(random, consecutiveVictories);

    public long GetDuelRandomSuitableCreatureId(Random random, long sourceCreatureDataRef, List<long> exceptionIdsList) =>
        FindOpponent(GlobalSettings.S.DuelsBattleParameters, random, sourceCreatureDataRef, exceptionIdsList);

    public bool CanUseStarsInDuelDataGeneration() => GlobalSettings.S.DuelsBattleParameters.CanUseStars();

    public long GetMineShaftBattleRandomSuitableCreatureId(Random random, long sourceCreatureDataRef, List<long> exceptionIdsList) =>
        FindOpponent(GlobalSettings.S.MineShaftsBattleParameters, random, sourceCreatureDataRef, exceptionIdsList);

    public bool CanUseStarsInMineShaftBattleDataGeneration() => GlobalSettings.S.MineShaftsBattleParameters.CanUseStars();

    public bool IsCooperativeEventCompleted(long dataRef) => Client.S.CooperativeEvents.IsExorcsimGlobalEventGoalReached;

    public int GetCurrentPlayerCooperativeEventProgress() => Client.S.Profile.GetCurrentPlayerCooperativeEventProgress();

    public string[] GetProfileFileNames() => folder.GetProfileFileNames();

    public bool FileExists(string fileName) => folder.FileExists(fileName);

    public Stream ReadFile(string fileName) => folder.ReadFile(fileName);

    public Stream WriteFile(string fileName) => folder.WriteFile(fileName);

    public void DeleteFile(string fileName) => folder.DeleteFile(fileName);

    public void DeleteFolder(string folderName) => folder.DeleteFolder(folderName);

    private static long FindOpponent(BaseCreatureMappingParameters mapping, Random random, long source, List<long> exceptions) =>
        mapping.GetRandomSuitableCreatureId(random, source, exceptions, StaticData.S.FilteredCreaturesByArenaModifier(null));

    /// <summary>Each folder of player's files is a device of its own, made up when it is new.</summary>
    private string UniqueIdentifier()
    {
        string device = Preferences.GetString(DeviceKey);
        if (device.Length == 0)
            Preferences.Set(DeviceKey, device = Guid.NewGuid().ToString("N"));
        string id = CryptographyUtils.CreateSaltedMD5Hash($"A{device}", Product.Settings.IdentitySalt);
        return BuildConfigManager.Config.IsPublicBuild || AltProfileIndex < 1 ? id : id + AltProfileIndex.ToString(CultureInfo.InvariantCulture);
    }
}
