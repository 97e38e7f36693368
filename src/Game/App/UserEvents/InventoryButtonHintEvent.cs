using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.App;

/// <summary>What was in the first chest is in the bag now.</summary>
internal sealed class InventoryButtonHintEvent : IUserEventHandler
{
    private const TutorialHintType2 Hint = TutorialHintType2.InventoryButtonHint;

    /// <summary>None while there is no bag.</summary>
    private static Component? Bag => WindowManager.S.GetWindow<MainWindow>()?.InventoryButton is { Owner.ActiveSelf: true } button ? button : null;

    public bool CanShow(IUserEventArgs? args) => GlobalSettings.S.Session.WasChestOpened && !Hint.IsCompleted() && Bag != null;

    public Task ShowAsync(IUserEventArgs? args, CancellationToken ct)
    {
        if (Bag is { } button)
        {
            TutorialOverlay.S.ShowHintFor(
                button, Localizer.Get(LocKeys.InventoryButtonHint), TutorialOverlay.HintSide.Top, TutorialHintType.None, Hint, completeOnShow: true);
        }

        return Task.CompletedTask;
    }
}
