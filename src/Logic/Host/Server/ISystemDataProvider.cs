using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>All that the rules and the client ask of the device and the application.</summary>
public interface ISystemDataProvider
{
    string DeviceId { get; }

    Platform PlatformId { get; }

    string NetworkClientVersion { get; }

    /// <summary>Names the profile's file and selects migrations; never changes while the program runs.</summary>
    int BuildVersion { get; }

    int LastOnlineBuildVersion { get; set; }

    /// <summary>
    /// Names the lobby's profile that the one on this device has left behind: it has come from here, or the player has gone on from it or preferred his own.
    /// Another one there comes from another device.
    /// </summary>
    string SettledLobbyProfile { get; set; }

    bool CanShowDuelists { get; }

    bool CanShowCampaign(bool wasTutorialCompleted, int playerLevel);

    /// <summary>The places the map knows around the quad with this centre; none when it knows nothing yet.</summary>
    List<MapPointOfInterestGeoData>? GetPointsOfIterestForQuad(GeoCoordinates quadPosition);

    string GameDataVersion { get; set; }

    string PersistentDataPath { get; }

    /// <summary>Lower-case bare names of the files "profile*.data".</summary>
    string[] GetProfileFileNames();

    bool IsValidNickname(string text);

    string GenerateNickname(long playerId);

    float GetDuelConsecutiveVictoriesBattlePowerMultiplier(Random random, int consecutiveVictories);

    long GetDuelRandomSuitableCreatureId(Random random, long sourceCreatureDataRef, List<long> exceptionIdsList);

    bool CanUseStarsInDuelDataGeneration();

    /// <summary>Another species of the source's type and rarity; -1 when there is none.</summary>
    long GetMineShaftBattleRandomSuitableCreatureId(Random random, long sourceCreatureDataRef, List<long> exceptionIdsList);

    bool CanUseStarsInMineShaftBattleDataGeneration();

    bool IsCooperativeEventCompleted(long dataRef);

    int GetCurrentPlayerCooperativeEventProgress();

    bool FileExists(string fileName);

    /// <summary>Opens a file of the player's folder; fails when it is missing.</summary>
    Stream ReadFile(string fileName);

    /// <summary>The new content takes the old one's place when the stream is closed. Called on worker threads.</summary>
    Stream WriteFile(string fileName);

    void DeleteFile(string fileName);

    /// <summary>Deletes everything in a folder below the player's.</summary>
    void DeleteFolder(string folderName);

    /// <summary>Absent before the first position is known.</summary>
    GeoCoordinates? LastPlayerPosition { get; }

    short DuelsNextVariantIndex { get; set; }

    short MatchmakingNextVariantIndex { get; set; }

    /// <summary>Seconds since the game started; never runs backwards.</summary>
    float GameTime { get; }

    /// <summary>The player fights for something on the map, which must still be there when he has won.</summary>
    bool IsBattleRunning { get; }

    int AltProfileIndex { get; set; }

    bool ForbidProfileUpload { get; set; }
}
