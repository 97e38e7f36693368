namespace OrvikClient.App;

/// <summary>For events whose windows the game does not have.</summary>
internal sealed class NothingToShow : IUserEventHandler
{
    public bool CanShow(IUserEventArgs? args) => false;

    public Task ShowAsync(IUserEventArgs? args, CancellationToken ct) => Task.CompletedTask;
}
