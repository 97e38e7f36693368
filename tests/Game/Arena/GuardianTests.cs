using GameTests.Map;
using OrvikClient.App;
using OrvikClient.Arena;
using OrvikClient.Battle;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace GameTests.Arena;

public class GuardianTests
{
    [Fact]
    public void An_amulet_calls_its_guardian_and_who_turns_back_from_his_team_sees_him_again() => MapGame.Run(map =>
    {
        map.Finish(Client.S.SendGlobalCheatAsync("change-creatures", "0,1", OperationType.Background));
        map.Change(ResourceType.Amulet, 1);
        ServerProfile.S.Progress.Level = 5;
        map.Finish(Server.S.ServerConnection.CheckEventsAsync());
        map.Stage.Seconds(1);
        Assert.True(Client.S.Profile.CheckConsumableItemForUsing(ResourceType.Amulet, out var amulet, out _));
        var call = StateManager.S.BeginBattleFromConsumableItemAsync(amulet);
        for (int i = 0; i < 2; i++)
        {
            Continue<BattleEnemyTeamWindow>("btContinue");
            Continue<TeamEditingWindow>("btCancel");
        }

        Continue<BattleEnemyTeamWindow>("btClose");
        map.Finish(call);
        Assert.True(WindowManager.S.IsTopWindow<MainWindow>());
        Assert.Equal(1, ServerProfile.S.GetResource(ResourceType.Amulet));

        void Continue<T>(string button)
            where T : BaseWindow
        {
            map.Stage.Until(static () => WindowManager.S.GetTopWindow<T>() is { IsVisible: true });
            map.Stage.Seconds(1);
            map.Click(button);
        }
    });
}
