using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("5890a863-8f16-4376-8c5c-18e4fd4a17bc")]
public class ProfileTutorial
{
    public TutorialStep TutorialStep { get; set; }

    public TutorialHintType CompletedHints { get; set; }

    public TutorialHintType2 CompletedHints2 { get; set; }

    public long TutorialCompletionTimeUtc { get; set; }

    /// <summary>How many messages of the series about walking in the stone world the player has seen.</summary>
    public int DuskMovementHintShown { get; set; }

    public bool IsTutorialCompleted => TutorialStep == TutorialStep.Completed;

    public bool IsTutorialActive => !IsTutorialCompleted;
}
