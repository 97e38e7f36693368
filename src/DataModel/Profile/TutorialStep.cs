/*
 * Numbers the tutorial's steps in ascending order, with 0 as the state of a new profile.
 */
namespace RuvAzor.Data;

[EditorEnum]
public enum TutorialStep
{
    /// <summary>
    /// Lies below NotStarted, so test it by equality: a check such as "at least StepChestOpened"
    /// fails for a finished tutorial.
    /// </summary>
    Completed = -1,
    NotStarted = 0,
    StepStarted = 1,
    StepStartupDialogShown = 2,
    StepCreatureCatched1 = 3,
    StepCreatureCatched2 = 4,
    StepNewLevelGained = 5,
    StepChestOpened = 6,
    StepFinalDialogShown = 7,
}
