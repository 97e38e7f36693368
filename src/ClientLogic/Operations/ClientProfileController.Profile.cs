using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <summary>What the client itself has to remember about the player. The rules store it and announce nothing.</summary>
public sealed partial class ClientProfileController
{
    public void SetTutorialHintsState(TutorialHintType completedHints, int duskMovementHintShown)
    {
        localConnection.SetTutorialHintsState(completedHints, duskMovementHintShown);
        Player.Tutorial.CompletedHints = completedHints;
        Player.Tutorial.DuskMovementHintShown = duskMovementHintShown;
    }

    public void SetTutorialHintsState(TutorialHintType2 completedHints)
    {
        localConnection.SetTutorialHintsState(completedHints);
        Player.Tutorial.CompletedHints2 = completedHints;
    }

    public void SetTutorialStep(TutorialStep value)
    {
        Player.Tutorial.TutorialStep = value;
        if (value == TutorialStep.Completed)
            Player.Tutorial.TutorialCompletionTimeUtc = GameplayTime.UtcTicks;
        localConnection.SetTutorialStep(value);
    }

    /// <summary>Remembers up to which version the player was rewarded for updating the game; it never goes back.</summary>
    public void ChangeUpdatingGameRewardVersion(int version, bool wasRewardGiven)
    {
        if (!localConnection.ChangeUpdatingGameRewardVersion(version, wasRewardGiven))
            return;
        Player.Base.UpdatingGameRewardVersion = version;
        Player.Base.WasUpdatingGameRewardEverReceived |= wasRewardGiven;
    }

    public void RegisterProcessedUpdateNotice(int noticeId)
    {
        localConnection.RegisterProcessedUpdateNotice(noticeId);
        Player.Base.RegisterProcessedUpdateNotice(noticeId);
    }

    public void RegisterRewardedUpdateNotice(int noticeId)
    {
        localConnection.RegisterRewardedUpdateNotice(noticeId);
        Player.Base.RegisterRewardedUpdateNotice(noticeId);
    }

    public void IncStatsCounter(string name)
    {
        localConnection.IncStatsCounter(name);
        Player.Base.SetStatsCounter(name, Player.Base.GetStatsCounter(name) + 1);
    }

    public ProfileShortInfo GetProfileInfo() => new()
    {
        PlayerId = Player.PlayerId,
        Nickname = Player.Base.Nickname,
        CharacterDataRef = Player.Base.CharacterDataRef,
        Level = Player.Progress.Level,
    };

    /// <summary>With the player's improvements and arena team.</summary>
    public ProfileShortInfo GetFullProfileInfo()
    {
        var info = GetProfileInfo();
        info.Damage_Upgrade = Player.Progress.GetUpgrade(PlayerImprovementType.Damage);
        info.Catching_Time_Upgrade = Player.Progress.GetUpgrade(PlayerImprovementType.TimeSec);
        info.Catching_Distance_Upgrade = Player.Progress.GetUpgrade(PlayerImprovementType.CatchDist);
        info.Chest_Distance_Upgrade = Player.Progress.GetUpgrade(PlayerImprovementType.ChestDist);
        info.TeamData = [.. GetTeamCreaturesByTeamType(BattleTeamType.Arena)];
        return info;
    }
}
