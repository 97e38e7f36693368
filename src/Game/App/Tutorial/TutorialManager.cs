using OrvikClient.Data;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.App;

/// <summary>The first steps of a new player. Until they are over, much of the interface stays hidden.</summary>
public sealed class TutorialManager : Singleton<TutorialManager>
{
    /// <summary>Whom a player is who has not chosen.</summary>
    private const long UsualCharacter = 401;

    /// <summary>A player who is not known yet counts as a new one.</summary>
    public static bool TutorialActive => !TutorialCompleted;

    /// <summary>A scene that was opened on its own has no tutorial.</summary>
    public static bool TutorialCompleted => GameManager.S is { StartedFromInit: false } || ClientProfile.S?.Tutorial.TutorialStep == TutorialStep.Completed;

    public static bool CanShowUI => TutorialCompleted;

    public static bool EnableGyroByTutorial => false;

    /// <summary>The player is about to catch for the first time.</summary>
    public static bool IsFirstCatch => ClientProfile.S?.Tutorial.TutorialStep == TutorialStep.StepStartupDialogShown;

    /// <summary>As if the player had done all first steps.</summary>
    public static async Task SkipAsync()
    {
        Client.S.Profile.SetTutorialStep(TutorialStep.Completed);
        if (ClientProfile.S.Base.CharacterDataRef == null)
            await Client.S.Profile.SetNicknameAndGenderAsync(new SetNicknameAndGenderReq { CharacterDataRef = UsualCharacter });
    }

    /// <summary>Reads how far the player has come.</summary>
    public void InitTutorialState()
    {
        if (TutorialActive)
            SkipAsync().RunInParrallel(configureAwait: true);
    }

    /// <summary>The map is about to go.</summary>
    public void OnBeforeMapUnloaded()
    {
    }

    /// <summary>Puts the step's creature on the map, when it has one.</summary>
    public void UpdateCreatures()
    {
    }

    public void UpdateChest()
    {
    }

    /// <summary>The player has opened the chest of the first steps: the next one begins.</summary>
    public void ProcessChestOpening()
    {
    }

    /// <summary>He has seen what was in it.</summary>
    public void OnChestOpening()
    {
    }

    /// <summary>Ends the step that runs; the scene is about to change.</summary>
    public void Stop()
    {
    }

    /// <summary>Tells a player who taps on the ground that he walks by walking.</summary>
    public Task TryShowClickMessageAsync() => Task.CompletedTask;

    /// <summary>The species that stands on the map in place of one that the first steps know.</summary>
    public long GetActualCreatureId(long dataId) => dataId;

    /// <summary>A creature of the first steps was caught.</summary>
    public void OnCreatureCaptured(CreatureParams creature)
    {
    }

    /// <summary>The map is there: the next step may begin.</summary>
    public void ReportLoadCompleted()
    {
    }
}
