using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.App;

/// <summary>Behind the player's picture other characters and pets wait.</summary>
internal sealed class ForChangingCharacterHintEvent : IUserEventHandler
{
    private const TutorialHintType2 Hint = TutorialHintType2.ForChangingCharacterHint;

    private static bool IsPictureAtRest => TopPanelOverlay.S is { TopPanelVisible: true, IsTopPanelAnimating: false };

    public bool CanShow(IUserEventArgs? args) => IsPictureAtRest && !Hint.IsCompleted();

    public Task ShowAsync(IUserEventArgs? args, CancellationToken ct)
    {
        if (IsPictureAtRest)
        {
            TutorialOverlay.S.ShowHintFor(
                TopPanelOverlay.S.CharacterAvatarAndLevel,
                Localizer.Get(LocKeys.ForChangingCharacterHint),
                TutorialOverlay.HintSide.Bottom,
                TutorialHintType.None,
                Hint,
                completeOnShow: true);
        }

        return Task.CompletedTask;
    }
}
