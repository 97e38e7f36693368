/*
 * Turns the state of the tutorial into its stored form and back, value by value, so a new value
 * must be added to both methods or it is lost.
 */
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>How far the player has been shown around.</summary>
public sealed class SProfileTutorial
{
    public TutorialStep TutorialStep { get; set; }

    public TutorialHintType CompletedHints { get; set; }

    public TutorialHintType2 CompletedHints2 { get; set; }

    /// <summary>
    /// UTC ticks of something past: TimesAhead takes a value later than now as a sign that the
    /// clock was ahead, and cuts it back.
    /// </summary>
    public long TutorialCompletionTimeUtc { get; set; }

    public int DuskMovementHintShown { get; set; }

    public static SProfileTutorial? FromClientInfo(ProfileTutorial? x) => x == null ? null : new()
    {
        TutorialStep = x.TutorialStep,
        CompletedHints = x.CompletedHints,
        CompletedHints2 = x.CompletedHints2,
        TutorialCompletionTimeUtc = x.TutorialCompletionTimeUtc,
        DuskMovementHintShown = x.DuskMovementHintShown,
    };

    public ProfileTutorial ToClientInfo() => new()
    {
        TutorialStep = TutorialStep,
        CompletedHints = CompletedHints,
        CompletedHints2 = CompletedHints2,
        TutorialCompletionTimeUtc = TutorialCompletionTimeUtc,
        DuskMovementHintShown = DuskMovementHintShown,
    };
}
