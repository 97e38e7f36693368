using OrvikClient.App;

namespace Play.Commands;

internal sealed class Revenge : IPlayCommand
{
    public string Usage => "revenge";

    public string Help => "takes up the challenge of the duelist who came while the player was away";

    public Action<PlayedGame> Read(Words words) => static game =>
    {
        game.WaitForGame();
        EnemyAssaultController.InitiateRevengeBattle();
    };
}
