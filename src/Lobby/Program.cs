using Microsoft.AspNetCore.Builder;
using Microsoft.Extensions.Configuration;
using RuvAzor.Lobby;

if (args is ["--backup", var file, .. var others])
{
    var settings = WebApplication.CreateSlimBuilder(others).Configuration.Get<LobbySettings>()!;
    await Database.BackupAsync(settings, Path.GetFullPath(file));
    return;
}

await using var lobby = await LobbyService.StartAsync(args, TimeProvider.System);
await lobby.RunAsync();
