using OrvikClient.News;
using RuvAzor.Data;

namespace OrvikClient.App;

/// <summary>Shows what is new.</summary>
internal sealed class NewsEvent : IUserEventHandler
{
    public bool CanShow(IUserEventArgs? args) => NewsController.S.HasNews();

    public Task ShowAsync(IUserEventArgs? args, CancellationToken ct)
    {
        NewsController.S.ShowNews();
        UserEventsQueue.S.RemoveAll(UiUserEvent.News);
        return Task.CompletedTask;
    }
}
