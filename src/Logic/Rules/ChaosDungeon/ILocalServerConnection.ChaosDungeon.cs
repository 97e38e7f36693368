namespace RuvAzor.Rules;

public partial interface ILocalServerConnection
{
    /// <summary>Moves on to the next mode when the present one has run out.</summary>
    Task<bool> TryUpdateChaosDungeonArenaMode();
}
