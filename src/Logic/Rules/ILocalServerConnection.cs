namespace RuvAzor.Rules;

/// <summary>
/// What the client may ask of the rules. Each feature declares its operations in a file of the same name in its own folder,
/// beside the part of <see cref="ServerProfileController"/> that carries them out.
/// </summary>
public partial interface ILocalServerConnection
{
    /// <summary>Starts what goes on by itself: the map's groups and the campaigns. Running workers are replaced.</summary>
    void StartBgWorkers();

    void StopBgWorkers();
}
