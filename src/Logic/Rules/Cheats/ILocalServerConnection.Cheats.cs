namespace RuvAzor.Rules;

public partial interface ILocalServerConnection
{
    /// <summary>Runs a developer's command; an unknown one does nothing.</summary>
    Task CheatAsync(string cheat, string args);
}
