using OrvikClient.App;
using RuvAzor.Data;

namespace Play.Commands;

internal sealed class Battle : IPlayCommand
{
    public string Usage => "battle TYPE [MINE] [THEIRS]";

    public string Help => "goes from the map into a battle; teams are species such as Lavamitt,Serelith:12,Owlumen, with the player's level or their own";

    public Action<PlayedGame> Read(Words words)
    {
        var type = words.Choice<BattleType>("TYPE");
        var make = BattleTeams.Read(words);
        return game =>
        {
            game.WaitForGame();
            game.Finish(StateManager.S.SwitchToBattleAsync(make(type)));
        };
    }
}
