using System.Data.Common;
using Microsoft.AspNetCore.Builder;
using Newtonsoft.Json;
using RuvAzor.Lobby;

LobbyService lobby;
try
{
    if (args is ["--backup", var file, .. var others])
    {
        await Database.BackupAsync(LobbySettings.Read(WebApplication.CreateSlimBuilder(others).Configuration), Path.GetFullPath(file));
        return 0;
    }

    lobby = await LobbyService.StartAsync(args, TimeProvider.System);
}
catch (Exception ex) when (ex is IOException or InvalidDataException or ArgumentException or FormatException or JsonException or DbException)
{
    // A taken port, a slip in the settings or the game data, a database that is away: whoever reads it can put it right.
    Console.Error.WriteLine(ex.Message);
    return 1;
}

await using (lobby)
    await lobby.RunAsync();
return 0;
