using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    private bool firstTimeSession = true;

    public void OnSessionLogin()
    {
        var profile = ServerProfile.S;
        if (profile.Tutorial.IsTutorialActive)
            return;

        if (firstTimeSession)
        {
            firstTimeSession = false;
            profile.Base.SessionsCount++;
            profile.HasUnsavedChanges = true;
        }

        if (profile.Base.GameStartTicks == null)
        {
            profile.Base.GameStartTicks = GameplayTime.UtcTicks;
            profile.HasUnsavedChanges = true;
        }
    }

    public void SetRemoteServerPlayerId(long serverPlayerId) => ServerProfile.SetRemoterServerPlayerId(serverPlayerId);

    public bool ChangeUpdatingGameRewardVersion(int version, bool wasRewardGiven)
    {
        var player = ServerProfile.S.Base;
        if (player.UpdatingGameRewardVersion > 0 && version < player.UpdatingGameRewardVersion)
        {
            Log.LogError($"Parameter {version} is less than UpdatingGameRewardVersion {player.UpdatingGameRewardVersion}");
            return false;
        }

        player.UpdatingGameRewardVersion = version;
        player.WasUpdatingGameRewardEverReceived |= wasRewardGiven;
        ServerProfile.S.HasUnsavedChanges = true;
        return true;
    }

    public void RegisterProcessedUpdateNotice(int noticeId)
    {
        ServerProfile.S.Base.ProcessedNoticeIdsList.Add(noticeId);
        ServerProfile.S.HasUnsavedChanges = true;
    }

    public void RegisterRewardedUpdateNotice(int noticeId)
    {
        ServerProfile.S.Base.ProcessedRewardedNoticeIdsList.Add(noticeId);
        ServerProfile.S.HasUnsavedChanges = true;
    }

    public void IncStatsCounter(string name)
    {
        var counters = ServerProfile.S.Base.StatisticsCounters;
        counters[name] = counters.GetValueOrDefault(name) + 1;
        ServerProfile.S.HasUnsavedChanges = true;
    }

    public void SetTutorialStep(TutorialStep value)
    {
        var tutorial = ServerProfile.S.Tutorial;
        if (tutorial.TutorialStep == value)
            return;
        tutorial.TutorialStep = value;
        if (value == TutorialStep.Completed)
            tutorial.TutorialCompletionTimeUtc = GameplayTime.UtcTicks;
        ServerProfile.S.HasUnsavedChanges = true;
    }

    public void SetTutorialHintsState(TutorialHintType completedHints, int duskMovementHintShown)
    {
        var tutorial = ServerProfile.S.Tutorial;
        if (tutorial.CompletedHints == completedHints && tutorial.DuskMovementHintShown == duskMovementHintShown)
            return;
        tutorial.CompletedHints = completedHints;
        tutorial.DuskMovementHintShown = duskMovementHintShown;
        ServerProfile.S.HasUnsavedChanges = true;
    }

    public void SetTutorialHintsState(TutorialHintType2 completedHints)
    {
        if (ServerProfile.S.Tutorial.CompletedHints2 == completedHints)
            return;
        ServerProfile.S.Tutorial.CompletedHints2 = completedHints;
        ServerProfile.S.HasUnsavedChanges = true;
    }

    public async Task<bool> SetNicknameAndGenderAsync(SetNicknameAndGenderReq req)
    {
        if (string.IsNullOrEmpty(req.NewNickname) && req.CharacterDataRef == null)
            return false;

        var player = ServerProfile.S.Base;
        if (!string.IsNullOrEmpty(req.NewNickname))
            player.Nickname = req.NewNickname;
        player.CharacterDataRef = req.CharacterDataRef ?? player.CharacterDataRef;
        await SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Base);
        return true;
    }
}
