namespace MapKit;

/// <summary>A tile could not be fetched now; a later attempt may succeed.</summary>
public sealed class TileFetchException(string message, bool isOffline, Exception? cause = null) : Exception(message, cause)
{
    /// <summary>There is no way to the source at all, as without a network; otherwise it is busy or slow.</summary>
    public bool IsOffline => isOffline;
}
