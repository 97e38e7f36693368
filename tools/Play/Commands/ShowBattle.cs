using OrvikClient.App;
using OrvikClient.Battle;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace Play.Commands;

internal sealed class ShowBattle : IPlayCommand
{
    public string Usage => "show battle TYPE [MINE] [THEIRS]";

    public string Help => "shows both teams of a battle in front of the map; its button btAttack begins it";

    public Action<PlayedGame> Read(Words words)
    {
        var type = words.Choice<BattleType>("TYPE");
        var make = BattleTeams.Read(words);
        return game =>
        {
            game.WaitForGame();
            var battle = make(type);
            WindowManager.S.PushWindow<BattleConfigurationWindow>(new BattleConfigurationWindow.WindowArgs
            {
                Battle = battle,
                OnBeginBattleClick = () => _ = StateManager.S.SwitchToBattleAsync(battle),
            });
        };
    }
}
