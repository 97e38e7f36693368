using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.App;

/// <summary>Asks whoever has played for a while, once, where a yes can lead somewhere.</summary>
internal sealed class RateGameEvent : IUserEventHandler
{
    public bool CanShow(IUserEventArgs? args) =>
        Product.Page.Length > 0
        && !TutorialHintType.RateWindowShown.IsCompleted()
        && TopPanelOverlay.S is { WindowMode: MainWindowModeType.Map }
        && ClientProfile.S.Progress is var progress
        && progress.NumChestsOpened + progress.MapCatches >= StaticData.S.Settings.MinPositiveActionsForRateWindow;

    public Task ShowAsync(IUserEventArgs? args, CancellationToken ct) => WindowManager.S.PushModalWindowAsync<RateGameWindow>(cancel: ct);
}
