using OrvikClient.Helpers;
using OrvikClient.Logic;
using RuvAzor.Data;

namespace OrvikClient.App;

/// <summary>The first steps of a new player. Until they are over, much of the interface stays hidden.</summary>
public sealed class TutorialManager : Singleton<TutorialManager>
{
    /// <summary>A player who is not known yet counts as a new one.</summary>
    public static bool TutorialActive => !TutorialCompleted;

    /// <summary>A scene that was opened on its own has no tutorial.</summary>
    public static bool TutorialCompleted => GameManager.S is { StartedFromInit: false } || ClientProfile.S?.Tutorial.TutorialStep == TutorialStep.Completed;

    public static bool CanShowUI => TutorialCompleted;

    public static bool EnableGyroByTutorial => false;

    /// <summary>Reads how far the player has come.</summary>
    public void InitTutorialState()
    {
    }

    /// <summary>Ends the step that runs; the scene is about to change.</summary>
    public void Stop()
    {
    }

    /// <summary>The map is there: the next step may begin.</summary>
    public void ReportLoadCompleted()
    {
    }
}
