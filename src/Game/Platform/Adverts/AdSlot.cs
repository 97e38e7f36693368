namespace OrvikClient.Platform;

/// <summary>The one advert of a format that is held, and who waits for its result.</summary>
internal sealed class AdSlot(string name)
{
    private Action<AdStatusTypes>? callback;

    /// <summary>As the log calls it.</summary>
    public string Name => name;

    public IAdvert? Held { get; set; }

    public bool IsBeingShown { get; private set; }

    /// <summary>In seconds of the game.</summary>
    public float NextLoadingTime { get; set; }

    /// <param name="whenDone">Takes the place of whoever waited until now.</param>
    public void Show(Action<AdStatusTypes>? whenDone)
    {
        callback = whenDone;
        IsBeingShown = true;
        Held!.Show();
    }

    public void WaitFor(Action<AdStatusTypes>? result) => callback = result;

    /// <summary>Nobody waits any more, and nothing is shown.</summary>
    public Action<AdStatusTypes>? TakeCallback()
    {
        var taken = callback;
        (callback, IsBeingShown) = (null, false);
        return taken;
    }

    public void Forget(float nextLoadingTime) => (Held, NextLoadingTime) = (null, nextLoadingTime);
}
