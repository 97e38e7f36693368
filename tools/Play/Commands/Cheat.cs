using OrvikClient.Logic;
using RuvAzor.Rules;

namespace Play.Commands;

internal sealed class Cheat : IPlayCommand
{
    public string Usage => "cheat \"COMMAND\" \"ARGS\"";

    public string Help => "has the rules run a developer's command, such as change-resources SoftCurrency,100";

    public Action<PlayedGame> Read(Words words)
    {
        string command = words.Text("COMMAND"), args = words.AreOver ? "" : words.Text("ARGS");

        // The rules pass over a command that they don't know.
        if (!ServerProfileController.CheatNames.Contains(command))
            throw new ScriptException($"COMMAND should be one of {string.Join(", ", ServerProfileController.CheatNames)}, not '{command}'");
        return game =>
        {
            game.WaitForGame();
            game.Finish(SendAsync());
        };

        // Wrong arguments fail like everything else that a script waits for.
        async Task SendAsync() => await Client.S.SendGlobalCheatAsync(command, args, OperationType.BlockInputSilently);
    }
}
