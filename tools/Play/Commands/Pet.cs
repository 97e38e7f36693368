using OrvikClient.Logic;

namespace Play.Commands;

internal sealed class Pet : IPlayCommand
{
    private const float Pause = 2;

    public string Usage => "pet ID";

    public string Help => "puts a pet at the player's side: 1001, 1002 or 1003";

    public Action<PlayedGame> Read(Words words)
    {
        int id = words.Whole("ID");
        return game =>
        {
            game.WaitForGame();
            game.Finish(Client.S.Profile.ActivatePet(id));
            game.Pass(Pause);
        };
    }
}
