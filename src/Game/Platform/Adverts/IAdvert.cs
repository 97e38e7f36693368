namespace OrvikClient.Platform;

/// <summary>One advert of a network, to be loaded and shown once.</summary>
public interface IAdvert
{
    event Action? Loaded;

    /// <summary>With the network's own words.</summary>
    event Action<string>? FailedToLoad;

    event Action? Opening;

    event Action<string>? FailedToShow;

    /// <summary>A rewarded video was watched for long enough.</summary>
    event Action? EarnedReward;

    event Action? Closed;

    event Action? LeavingApplication;

    bool IsLoaded { get; }

    void Load(AdRequest request);

    void Show();

    void Destroy();
}
