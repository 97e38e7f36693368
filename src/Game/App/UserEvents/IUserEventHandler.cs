namespace OrvikClient.App;

/// <summary>Shows one type of user events.</summary>
public interface IUserEventHandler
{
    /// <summary>Whether it makes sense now; asked when the event is requested and again before it is shown.</summary>
    bool CanShow(IUserEventArgs? args);

    /// <summary>Nothing else is shown until it ends.</summary>
    Task ShowAsync(IUserEventArgs? args, CancellationToken ct);
}
