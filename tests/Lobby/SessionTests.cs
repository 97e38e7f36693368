using System.Net;
using RuvAzor.Data;

namespace LobbyTests;

public class SessionTests
{
    [Fact]
    public async Task The_first_login_and_a_sign_of_life_are_these_bytes()
    {
        await using var lobby = await TestLobby.StartAsync();
        lobby.Clock.Advance(new DateTimeOffset(2027, 1, 1, 0, 0, 0, TimeSpan.Zero) - lobby.Clock.GetUtcNow());
        const string uid = "33221100554477668899aabbccddeeff";
        string unknown = await AskAsync($"010001c58fac158a5f31419677474cc09818bd{uid}000184d44c8caf70c04d9c940c87c2266a69056465762d31000000000000000000000000");
        Assert.StartsWith($"0100012c6184355e1df34aacb6d52bf1ebecfd{uid}104e6577436f6e6e656374696f6e526571" + "0101000000", unknown);

        var player = await TestPlayer.JoinAsync(lobby, "dev-1");
        string session = Convert.ToHexStringLower([.. player.Session!.SessionId.ToByteArray(), .. BitConverter.GetBytes(player.Id)]);
        Assert.Equal(
            $"0100012c6184355e1df34aacb6d52bf1ebecfd{uid}0c4b656570416c697665526571010100000001" + "94775fb09368264cba87a333db12ee99"
                + Convert.ToHexStringLower(BitConverter.GetBytes(lobby.Clock.GetUtcNow().UtcTicks)) + "00",
            await AskAsync($"010001c58fac158a5f31419677474cc09818bd{uid}01{session}0001f90f7dc4e09dab42a8df46f19f7bbb24"));

        async Task<string> AskAsync(string bytes)
        {
            using var response = await lobby.Http.PutAsync("lobby", new ByteArrayContent(Convert.FromHexString(bytes)));
            Assert.Equal(HttpStatusCode.OK, response.StatusCode);
            return Convert.ToHexStringLower(await response.Content.ReadAsByteArrayAsync());
        }
    }

    [Fact]
    public async Task Only_the_present_session_opens_the_door()
    {
        await using var lobby = await TestLobby.StartAsync();
        var player = await TestPlayer.JoinAsync(lobby, "one");
        var other = await TestPlayer.JoinAsync(lobby, "two");
        var first = player.Session!;
        Assert.Equal(player.Id, (await player.LogInAsync()).Profile!.Id);
        var present = player.Session!;

        Assert.Equal(ConnectionFailedReason.AnotherSessionConnected, await RefuseAsync(first));
        Assert.Equal(ConnectionFailedReason.LoginFailed, await RefuseAsync(null));
        Assert.Equal(ConnectionFailedReason.LoginFailed, await RefuseAsync(new() { SessionId = present.SessionId, PlayerId = other.Id }));
        Assert.Equal(ConnectionFailedReason.LoginFailed, await RefuseAsync(new() { SessionId = Guid.Empty, PlayerId = player.Id }));
        Assert.Equal(ConnectionFailedReason.LoginFailed, await new TestPlayer(lobby, "").AskInVainAsync(new NewConnectionReq()));

        player.Session = present;
        for (int i = 0; i < 10; i++)
        {
            lobby.Clock.Advance(TimeSpan.FromSeconds(150));
            await player.AskAsync<TimeSyncRes>(new KeepAliveReq());
        }

        lobby.Clock.Advance(TimeSpan.FromSeconds(300));
        Assert.Equal(ConnectionFailedReason.ConnectionTimeout, await RefuseAsync(present));

        Task<ConnectionFailedReason> RefuseAsync(NetOperationSessionData? session)
        {
            player.Session = session;
            return player.AskInVainAsync(new KeepAliveReq());
        }
    }
}
