using RuvAzor.Data;
using RuvAzor.Host;

namespace LogicTests.Host;

public class RemoteGameDataTests
{
    private static readonly DateTime Sent = new(2026, 5, 1, 0, 0, 0, DateTimeKind.Utc);

    [Fact]
    public void What_the_lobby_sent_lasts_until_the_next_build() => TestGame.Run(game =>
    {
        var system = new MemorySystemData();
        using (TestServer.Start(game, system))
        {
            Assert.False(StaticData.S.RemoteGameData.IsValid());
            Assert.NotEmpty(StaticData.S.RemoteGameData.GameEvents);
            StaticData.S.RemoteGameData = new GameDataInfo { LastUpdateTime = Sent };
        }

        using (TestServer.Start(game, system))
        {
            // Whoever plays at home has the game's own.
            Server.S.LoadDefaultRemoteData(TestResources.Load("_remoteData"), isAtHome: true);
            Assert.NotEmpty(StaticData.S.RemoteGameData.GameEvents);
        }

        using (TestServer.Start(game, system))
            Assert.Equal(Sent, StaticData.S.RemoteGameData.LastUpdateTime);

        system.BuildVersion++;
        using (TestServer.Start(game, system))
            Assert.NotEmpty(StaticData.S.RemoteGameData.GameEvents);
    });

    [Theory]
    [InlineData(-20, 168, -6)]
    [InlineData(-7, 168, -7)]
    [InlineData(-3, 168, -3)]
    [InlineData(4, 168, 4)]
    public void Without_a_lobby_an_event_that_is_over_runs_this_week(int startDay, int hours, int expectedDay) => TestServer.Run(_ =>
    {
        var now = GameplayTime.UtcNow;
        var gameEvent = new GameEventInfo { StartDateUtc = now.AddDays(startDay), DurationHours = hours };
        StaticData.S.SetDefaultRemoteGameData(new GameDataInfo { GameEvents = { [1] = gameEvent } });
        Assert.Equal(now.AddDays(expectedDay), gameEvent.StartDateUtc);
    });
}
