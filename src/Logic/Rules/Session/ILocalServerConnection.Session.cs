using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public partial interface ILocalServerConnection
{
    /// <summary>A packed profile's whole text, indented.</summary>
    string DebugExportProfile(ProfilePackedInfo p);

    /// <summary>What a player needs to choose between two profiles.</summary>
    ProfileSelectInfo ToProfileSelectInfo(ProfilePackedInfo p);

    /// <summary>What tells how far a profile has come.</summary>
    ProfileComparisonInfo ToProfileComparisonInfo(ProfilePackedInfo p);

    /// <summary>The stored profile, packed; none when there is no valid one. The live profile stays as it is.</summary>
    ProfilePackedInfo? LoadLocalProfile();

    /// <summary>Replaces the live profile by a new one.</summary>
    ProfilePackedInfo CreateLocalProfile(bool save);

    /// <summary>Makes a packed profile the live one and saves it.</summary>
    /// <param name="info">The profile.</param>
    /// <param name="autoCreateNew">Begin a new profile when this one cannot be installed; otherwise that fails.</param>
    ProfileFullInfo InitFromRemoteProfile(ProfilePackedInfo info, bool autoCreateNew);

    /// <summary>
    /// Saves the profile when it has changed, or when forced, and with it what has changed on the map. The result is for the lobby; none when only the map
    /// was saved, or nothing.
    /// </summary>
    ProfilePackedInfo? TrySaveProfile(
        bool force, out bool wasRankingDataChanged, out bool wasDuelistDataChanged, out bool wasGladiatorArenaDataChanged);

    bool RemoveSavedProfiles();

    /// <summary>An empty nickname and a missing character stay as they are; false when that leaves nothing to do.</summary>
    Task<bool> SetNicknameAndGenderAsync(SetNicknameAndGenderReq req);

    /// <summary>The player's id at the lobby; 0 without one.</summary>
    void SetRemoteServerPlayerId(long serverPlayerId);

    void SetTutorialHintsState(TutorialHintType completedHints, int duskMovementHintShown);

    void SetTutorialHintsState(TutorialHintType2 completedHints);

    void SetTutorialStep(TutorialStep value);

    /// <summary>Counts the session, once in a run of the game and not before the tutorial is over.</summary>
    void OnSessionLogin();

    /// <summary>False when the version would go back.</summary>
    bool ChangeUpdatingGameRewardVersion(int version, bool wasRewardGiven);

    void RegisterProcessedUpdateNotice(int noticeId);

    void RegisterRewardedUpdateNotice(int noticeId);

    void IncStatsCounter(string name);
}
