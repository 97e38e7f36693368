using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("5890a863-8f16-4376-8c5c-18e4fd4a17bc")]
public class ProfileTutorial
{
    public TutorialStep TutorialStep { get; set; }

    public TutorialHintType CompletedHints { get; set; }

    public TutorialHintType2 CompletedHints2 { get; set; }

    public long TutorialCompletionTimeUtc { get; set; }

    public int DuskMovementHintShown { get; set; }
}
