using System.Data.Common;
using System.Security.Cryptography;
using RuvAzor.Lobby;

if (args.Contains("--help"))
{
    Console.WriteLine($"""
        Starts a lobby, where players meet, and says where it is.
        --backup FILE  copies the lobby's data, also while it runs
        --help         tells this
        Settings are given as in --Urls http://127.0.0.1:5001, or stand in appsettings.json:
        {string.Join(", ", typeof(LobbySettings).GetProperties().Select(static x => x.Name))}
        """);
    return 0;
}

LobbyService lobby;
try
{
    SettingsReader.CheckArguments(args);
    if (Array.IndexOf(args, "--backup") is >= 0 and var place)
    {
        string[] others = [.. args[..place], .. args[(place + 2)..]];
        await Database.BackupAsync(SettingsReader.Read(LobbyService.CreateBuilder(others).Configuration), Path.GetFullPath(args[place + 1]));
        return 0;
    }

    lobby = await LobbyService.StartAsync(args, TimeProvider.System);
}
catch (Exception ex) when (ex is IOException or UnauthorizedAccessException or InvalidDataException or InvalidOperationException or ArgumentException
    or FormatException or CryptographicException or DbException)
{
    // A taken port, no certificate, a slip in the settings or the game data, a database that is away: whoever reads it can put it right.
    Console.Error.WriteLine(SettingsReader.Explain(ex));
    return 1;
}

await using (lobby)
    await lobby.RunAsync();
return 0;
