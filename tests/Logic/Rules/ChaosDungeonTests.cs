using RuvAzor.Host;

namespace LogicTests.Rules;

public class ChaosDungeonTests
{
    [Fact]
    public void Every_day_has_other_rules_and_asks_for_a_new_team() => TestServer.Run(async server =>
    {
        var arena = ServerProfile.S.Arena;
        Assert.False(await server.Rules.TryUpdateChaosDungeonArenaMode());
        ServerProfile.S.Progress.Level = StaticData.S.Settings.MinLevelForChaosDungeonArenaMode;
        Assert.True(await server.Rules.TryUpdateChaosDungeonArenaMode());
        for (int day = 0; day < 20; day++)
        {
            long mode = arena.ChaosDungeonModeId;
            arena.ChaosDungeonTeam = [1, 2, 3];
            server.Game.Pass(TimeSpan.FromHours(24) - TimeSpan.FromSeconds(1));
            Assert.False(await server.Rules.TryUpdateChaosDungeonArenaMode());
            server.Game.Pass(TimeSpan.FromSeconds(1));
            Assert.True(await server.Rules.TryUpdateChaosDungeonArenaMode());
            Assert.NotEqual(mode, arena.ChaosDungeonModeId);
            Assert.Equal([0, 0, 0], arena.ChaosDungeonTeam);
        }
    });
}
