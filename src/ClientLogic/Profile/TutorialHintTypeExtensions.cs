/*
 * Reads seen hints from the client's profile, and records a new one by handing the set that
 * includes it to the client's profile operations. Two enumerations of hints are kept apart, each
 * with its own set.
 */
using RuvAzor.Data;

namespace OrvikClient.Logic;

/// <summary>The hints that the player has seen.</summary>
public static class TutorialHintTypeExtensions
{
    public static bool IsCompleted(this TutorialHintType hint) => ClientProfile.S.Tutorial.CompletedHints.Has(hint);

    public static bool IsCompleted(this TutorialHintType2 hint) => ClientProfile.S.Tutorial.CompletedHints2.Has(hint);

    public static void MakeCompleted(this TutorialHintType hint)
    {
        var tutorial = ClientProfile.S.Tutorial;
        // The Dusk flag goes along as it stands, because this overload sets it together with the
        // hints.
        Client.S.Profile.SetTutorialHintsState(tutorial.CompletedHints.With(hint), tutorial.DuskMovementHintShown);
    }

    public static void MakeCompleted(this TutorialHintType2 hint) =>
        Client.S.Profile.SetTutorialHintsState(ClientProfile.S.Tutorial.CompletedHints2.With(hint));
}
