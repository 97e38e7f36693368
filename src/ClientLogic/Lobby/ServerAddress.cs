namespace OrvikClient.Logic;

/// <summary>What the player is known by stays secret: it leaves this computer encrypted, or not at all.</summary>
internal static class ServerAddress
{
    /// <param name="address">As somebody wrote it.</param>
    /// <param name="scheme">The plain one, such as http; it is for this computer only.</param>
    /// <returns>None when nothing may be sent there.</returns>
    public static Uri? Find(string address, string scheme) =>
        Uri.TryCreate(address, UriKind.Absolute, out var url) && (url.Scheme == scheme + "s" || (url.Scheme == scheme && url.IsLoopback)) ? url : null;
}
