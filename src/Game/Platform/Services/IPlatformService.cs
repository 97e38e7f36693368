namespace OrvikClient.Platform;

/// <summary>The account that a player has with the maker of his device.</summary>
public interface IPlatformService
{
    bool IsAuthenticated();

    void SignIn(Action<bool>? callback);

    bool CanSignOut();

    bool SignOut();

    string GetAccountID();

    string GetUserName();

    void ReportAchievementProgress(string achievementID, double progress, Action<bool>? callback);

    void ReportLeaderboardScore(long score, string leaderboardID, Action<bool>? callback);

    void DownloadPlayerAvatar(Component host, Action<Texture?>? callback);
}
