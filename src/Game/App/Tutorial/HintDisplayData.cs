using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace OrvikClient.App;

/// <summary>A hint that a screen wants to give; a flag of the player's profile remembers that he has seen it.</summary>
/// <param name="Object">What it points at.</param>
/// <param name="HintType">The flag; 0 when it is one of the second set.</param>
/// <param name="HintType2">The flag of the second set.</param>
/// <param name="Side">Where the bubble stands.</param>
/// <param name="ShowDelay">Seconds until it appears.</param>
/// <param name="ShowMentor">The mentor comes with it.</param>
/// <param name="CompleteOnShow">Seen is enough; else the screen itself sets the flag.</param>
public sealed record HintDisplayData(
    Component Object, TutorialHintType HintType, TutorialHintType2 HintType2, TutorialOverlay.HintSide Side, float ShowDelay, bool ShowMentor, bool CompleteOnShow);
