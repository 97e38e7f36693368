using GameTests.Map;
using OrvikClient.Arena;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace GameTests.Arena;

public class ChaosDungeonTests
{
    [Fact]
    public void Its_rules_may_change_while_the_player_puts_his_team_together() => MapGame.Run(map =>
    {
        map.Finish(Client.S.SendGlobalCheatAsync("change-creatures", "0,1", OperationType.Background));
        ServerProfile.S.Progress.Level = StaticData.S.Settings.MinLevelForChaosDungeonArenaMode;
        ChangeRules();
        var window = WindowManager.S.PushWindow<BattlePreviewWindow>(new BattlePreviewWindow.WindowArgs { BattleType = BattleType.ChaosDungeon });
        map.Stage.Until(() => window.IsVisible);
        for (int i = 0; i < 3; i++)
        {
            window.OnEditButtonClick();
            map.Stage.Until(static () => WindowManager.S.GetTopWindow<TeamEditingWindow>() is { IsVisible: true });
            ChangeRules();
            Assert.True(WindowManager.S.IsTopWindow(window));
            window.OnAutoTeamClick();
            map.Stage.Seconds(1);
            window.OnContinueClick();
            map.Stage.Until(static () => WindowManager.S.GetTopWindow<OpponentsPreviewWindow>() is { IsVisible: true });
            var opponents = WindowManager.S.GetTopWindow<OpponentsPreviewWindow>()!;
            long[] allowed = [.. StaticData.S.FilteredCreaturesByArenaModifier(ChaosDungeon.FindPreset()).Select(static x => x.DataId)];
            Assert.All(opponents.Args<OpponentsPreviewWindow.WindowArgs>()!.Battle.PlayerCreatures!, x => Assert.Contains(x.DataRef, allowed));
            opponents.OnCloseClick();
            map.Stage.Seconds(1);
        }

        void ChangeRules()
        {
            map.Finish(Client.S.SendGlobalCheatAsync("chaos-dungeon-mode-rotation", "", OperationType.Background));
            map.Stage.Seconds(1);
        }
    });

    [Fact]
    public void On_every_day_each_creature_that_may_fight_finds_three_opponents() => MapGame.Run(static _ =>
    {
        foreach (var preset in StaticData.S.BattleArenaModifierPresets.Values)
        {
            CreatureData[] allowed = [.. StaticData.S.FilteredCreaturesByArenaModifier(preset)];
            Assert.All(allowed, mine =>
            {
                var opponents = new List<long>();
                for (int i = 0; i < 3; i++)
                    opponents.Add(GlobalSettings.S.ChaosDungeonBattleParameters.GetRandomSuitableCreatureId(new Random(1), mine.DataId, opponents, allowed));
                Assert.All(opponents, x => Assert.Contains(x, allowed.Select(static x => x.DataId)));
            });
        }
    });
}
