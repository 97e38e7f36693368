using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace OrvikClient.App;

/// <summary>The map's camera can be turned.</summary>
internal sealed class SlideToLookAroundHintEvent : IUserEventHandler
{
    public bool CanShow(IUserEventArgs? args) => !TutorialHintType.SlideToLookAroundHint.IsCompleted();

    public async Task ShowAsync(IUserEventArgs? args, CancellationToken ct)
    {
        await TutorialOverlay.S.ShowTutorialMessageAndWait(LocKeys.slideToLookAroundHint, TutorialOverlay.MessageType.Dialog, showMentor: false).ToTask();
        if (!ct.IsCancellationRequested)
            TutorialHintType.SlideToLookAroundHint.MakeCompleted();
    }
}
