using RuvAzor.Data;

namespace LogicTests.Rules;

public class TeamsTests
{
    [Theory]
    [InlineData(BattleTeamType.Arena, ProfileUpdateFlags.Collection)]
    [InlineData(BattleTeamType.ChaosDungeon, ProfileUpdateFlags.Arena)]
    public void Only_another_team_is_news(BattleTeamType type, ProfileUpdateFlags part) => TestServer.Run(async server =>
    {
        Assert.False(await server.Rules.ApplyTeamByTypeAsync(type, [0, 0, 0]));
        Assert.Empty(server.Client.Events);

        Assert.True(await server.Rules.ApplyTeamByTypeAsync(type, [1, 0, 2]));
        Assert.Equal([1, 0, 2], server.Rules.GetTeamByType(type)!);
        Assert.Equal(part, server.Client.Announced);

        Assert.True(await server.Rules.ApplyTeamByTypeAsync(type, null));
        Assert.Equal([0, 0, 0], server.Rules.GetTeamByType(type)!);
    });

    [Fact]
    public void A_creature_leaves_one_place_at_a_time() => TestServer.Run(async server =>
    {
        await server.Rules.ApplyTeamByTypeAsync(BattleTeamType.Arena, [5, 7, 5]);
        Assert.True(server.Controller.TryRemoveCreatureFromTeam(5, BattleTeamType.Arena));
        Assert.Equal([0, 7, 5], server.Rules.GetTeamByType(BattleTeamType.Arena)!);
        Assert.True(server.Controller.IsTeamMate(BattleTeamType.Arena, new CollectedCreatureInfo { DataRef = 5 }));
        Assert.False(server.Controller.IsTeamMate(BattleTeamType.ChaosDungeon, 5));
        Assert.False(server.Controller.TryRemoveCreatureFromTeam(9, BattleTeamType.Arena));
    });

    [Fact]
    public void There_is_no_third_team() => TestServer.Run(async server =>
    {
        Assert.False(await server.Rules.ApplyTeamByTypeAsync(BattleTeamType.Unknown, [1]));
        server.Game.Log.ExpectError("Wrong BattleTeamType Unknown");
        server.Game.Log.ExpectError("Wrong BattleTeamType Unknown");
        Assert.Empty(server.Client.Events);
    });
}
