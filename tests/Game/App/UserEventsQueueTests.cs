using OrvikClient.App;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace GameTests.App;

public class UserEventsQueueTests
{
    [Fact]
    public void What_nobody_asked_for_comes_one_by_one_and_only_on_the_free_map() => TestGame.Run(game =>
    {
        using var started = StartedGame.OnMap(game);
        var queue = UserEventsQueue.S;
        var shown = new List<string>();
        var pack = new PackArgs();
        foreach (var type in new[] { UiUserEvent.VIPOffer, UiUserEvent.News, UiUserEvent.BannerArena, UiUserEvent.BonusPack })
            queue.SetHandler(type, new Recorder(type, shown));

        queue.SuspendProcessing();
        queue.ResetSuspensionFromOutside();
        queue.TryAddEvent(new UiUserEvent("Parade"));
        game.Log.ExpectError("Cannot find event handler for event 'Parade'");
        queue.TryAddEvent(UiUserEvent.BannerArena);
        queue.TryAddEvent(UiUserEvent.BannerArena);
        queue.TryAddEvent(UiUserEvent.BonusPack, pack);
        queue.TryAddEvent(UiUserEvent.BonusPack, new PackArgs());
        queue.TryAddEvent(UiUserEvent.VIPOffer);
        started.Stage.Seconds(1);
        Assert.Empty(shown);

        // News come although everything else has to wait.
        queue.TryAddEvent(UiUserEvent.News);
        started.Stage.Until(() => shown.Count > 0);
        Assert.Equal("News", shown[0]);
        queue.RemoveAll(UiUserEvent.News);
        shown.Clear();

        _ = DialogOverlay.S.ShowModalDialogAsync("", "", LocKeys.ui_btOk);
        queue.ResumeProcessing();
        started.Stage.Seconds(1);
        Assert.Empty(shown);
        DialogOverlay.S.CancelDialog();
        for (int i = 0; i < 5; i++)
        {
            started.Stage.Seconds(1);
            queue.ResumeProcessing();
        }

        Assert.Equal(["BannerArena", "BonusPack", "BonusPack", "VIPOffer"], shown.Order());
        queue.RemoveAll(UiUserEvent.BonusPack);

        // One that is called off keeps nobody from the next.
        shown.Clear();
        queue.SetHandler(UiUserEvent.RateGame, new ChangedMind());
        foreach (var type in new[] { UiUserEvent.RateGame, UiUserEvent.VIPOffer })
        {
            queue.TryAddEvent(type);
            queue.ResumeProcessing();
            started.Stage.Seconds(1);
        }

        Assert.Equal(["VIPOffer"], shown);
    });

    private sealed class PackArgs : IUserEventArgs;

    private sealed class ChangedMind : IUserEventHandler
    {
        public bool CanShow(IUserEventArgs? args) => true;

        public Task ShowAsync(IUserEventArgs? args, CancellationToken ct) => Task.FromCanceled(new CancellationToken(canceled: true));
    }

    private sealed class Recorder(UiUserEvent type, List<string> shown) : IUserEventHandler
    {
        public bool CanShow(IUserEventArgs? args) => true;

        public Task ShowAsync(IUserEventArgs? args, CancellationToken ct)
        {
            shown.Add(type.name!);
            return Task.CompletedTask;
        }
    }
}
