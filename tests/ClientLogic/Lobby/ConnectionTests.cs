using System.Net;
using System.Net.Sockets;
using ClientLogicTests.Lobby.Peer;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;
using RuvAzor.Rules;

namespace ClientLogicTests.Lobby;

/// <summary>What the game makes of a lobby that is away, busy, broken or not who it says.</summary>
public class ConnectionTests
{
    [Fact]
    public void A_game_doesn_t_wait_for_a_lobby_that_comes_later() => TestGame.Run(async game =>
    {
        using var lobby = new RawLobby(game);
        lobby.Stop();
        using var client = await LobbyGame.StartAsync(game, lobby);
        Assert.Equal((NetworkResult.NetTransportError, true), (client.StartResult, ClientProfile.S.IsLoggedIn));
        Assert.True(Client.S.Lobby.IsUsingOfflineProfile);
        lobby.Start();
        await client.Pass(TimeSpan.FromSeconds(14));
        Assert.False(Client.S.Lobby.IsConnected);
        await client.Pass(TimeSpan.FromSeconds(2));
        Assert.True(Client.S.Lobby.IsConnected);
        Assert.Equal(RawLobby.PlayerId, ClientProfile.S.ServerPlayerId);
    });

    [Theory]
    [InlineData(460, NetworkResult.NeedUpdateClient)]
    [InlineData(461, NetworkResult.UnknownError)]
    [InlineData(462, NetworkResult.NeedUpdateClient)]
    [InlineData(463, NetworkResult.MaintenanceMode)]
    [InlineData(302, NetworkResult.NetTransportError)]
    [InlineData(404, NetworkResult.NetTransportError)]
    [InlineData(429, NetworkResult.NetTransportError)]
    [InlineData(500, NetworkResult.NetTransportError)]
    public void A_refusal_has_its_reason(int status, NetworkResult result) => TestGame.Run(async game =>
    {
        foreach (bool isSecure in (bool[])[false, true])
        {
            using var certificate = isSecure ? Certificates.Make() : null;
            using var lobby = new RawLobby(game, certificate) { Misbehave = _ => new RawAnswer(status, []) };
            using var client = await LobbyGame.StartAsync(game, lobby, connection: Trusting(certificate));
            Assert.Equal(result, client.StartResult);
            Assert.Single(lobby.Requests);
            game.Log.ExpectError($"An error occurred: Status Code from Server: {status} and Message: Said");
        }
    });

    [Theory]
    [InlineData("")]
    [InlineData("<html>Please log in</html>")]
    [InlineData("\u0001\0\0")]
    public void An_answer_in_a_foreign_language_asks_for_a_newer_game(string body) => TestGame.Run(async game =>
    {
        using var lobby = new RawLobby(game) { Misbehave = _ => new RawAnswer(200, System.Text.Encoding.UTF8.GetBytes(body)) };
        using var client = await LobbyGame.StartAsync(game, lobby);
        Assert.Equal(NetworkResult.NeedUpdateClient, client.StartResult);
    });

    [Theory]
    [InlineData(null, false)]
    [InlineData("elsewhere.example", true)]
    public void Nothing_is_told_to_a_stranger(string? host, bool isTrusted) => TestGame.Run(async game =>
    {
        using var certificate = Certificates.Make(host);
        using var lobby = new RawLobby(game, certificate);
        using var client = await LobbyGame.StartAsync(game, lobby, connection: isTrusted ? Trusting(certificate) : null);
        Assert.Equal(NetworkResult.NetTransportError, client.StartResult);
        Assert.Empty(lobby.Requests);
    });

    [Fact]
    public void Nothing_leaves_the_computer_unencrypted() => TestGame.Run(async game =>
    {
        var config = new ConnectionConfig { Mode = UrlConnectionMode.LocalUrl, Urls = ["http://lobby.example"] };
        using var client = await TestClient.StartAsync(game, null, new RemoteServerConnection(), config);
        Assert.Equal(NetworkResult.NetTransportError, client.StartResult);
        game.Log.ExpectError("'http://lobby.example/lobby' is no address of a lobby: it must begin with https://");
    });

    /// <summary>A lobby that dies cuts lines in the moment in which they open. One time in some hundred the system reports that in a way of its own.</summary>
    [Fact]
    public void A_line_cut_while_it_opens_is_no_reason_to_give_up() => TestClient.Run(async client =>
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        new Thread(Cut) { IsBackground = true }.Start();
        var connection = new HttpConnection("Lobby");
        connection.Connect($"http://{listener.LocalEndpoint}/lobby");
        for (int i = 0; i < 1000; i++)
        {
            var failure = await Assert.ThrowsAsync<NetworkErrorException>(
                () => connection.SendAsync(null, new KeepAliveReq(), TestContext.Current.CancellationToken));
            Assert.True(failure.Code == NetworkResult.NetTransportError, failure.ToString());
        }

        void Cut()
        {
            try
            {
                while (true)
                {
                    var line = listener.AcceptSocket();
                    line.LingerState = new LingerOption(true, 0);
                    line.Dispose();
                }
            }
            catch (Exception ex) when (ex is SocketException or ObjectDisposedException or InvalidOperationException)
            {
                // The test is over.
            }
        }
    });

    /// <summary>The line may be used again, and nobody else may still listen to it.</summary>
    [Fact]
    public void A_request_that_is_given_up_takes_no_answer_from_the_next_one() => TestClient.Run(async client =>
    {
        using var lobby = new RawLobby(client.Server.Game);
        var connection = new HttpConnection("Lobby");
        connection.Connect(lobby.Url + "/lobby");
        for (int i = 0; i < 10; i++)
        {
            using var end = new CancellationTokenSource();
            lobby.Misbehave = x => RawAnswer.Good(x) with { Halfway = GiveUp };
            await Assert.ThrowsAnyAsync<OperationCanceledException>(() => connection.SendAsync(null, new KeepAliveReq(), end.Token));
            lobby.Misbehave = static _ => null;
            using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(20));
            Assert.NotNull(await connection.SendAsync(null, new KeepAliveReq(), patience.Token));

            void GiveUp()
            {
                // By then it has read the head and listens for the rest.
                end.CancelAfter(20);
                end.Token.WaitHandle.WaitOne();
            }
        }
    });

    [Fact]
    public void A_start_that_fails_without_a_lobby_ends_and_tells_why() => TestGame.Run(async game =>
    {
        using var lobby = new RawLobby(game);
        lobby.Stop();
        using var client = await TestClient.StartAsync(game, null, new RemoteServerConnection(), new ConnectionConfig());
        ClientProfile.S.Base = new();
        client.Rules.Failing.Add(nameof(ILocalServerConnection.InitFromRemoteProfile));
        var start = Client.S.BeginConnectAsync(new ConnectionConfig { Mode = UrlConnectionMode.LocalUrl, Urls = [lobby.Url] }, client.Observer);
        await client.Pass(TimeSpan.FromMinutes(1));
        Assert.True(start.IsCompleted);
        await Assert.ThrowsAsync<InvalidOperationException>(() => start);
    });

    [Fact]
    public void A_silent_lobby_is_asked_again() => TestGame.Run(async game =>
    {
        using var lobby = new RawLobby(game) { Misbehave = _ => RawAnswer.Silence };
        using var client = await LobbyGame.StartAsync(game, lobby);
        Assert.Equal((NetworkResult.NetTransportError, true), (client.StartResult, ClientProfile.S.IsLoggedIn));
        lobby.Misbehave = _ => null;
        await client.Pass(TimeSpan.FromSeconds(16));
        Assert.True(Client.S.Lobby.IsConnected);
    });

    [Fact]
    public void A_player_who_was_sent_away_stays_away() => TestGame.Run(async game =>
    {
        using var lobby = new RawLobby(game);
        using var client = await LobbyGame.StartAsync(game, lobby);
        var reasons = new List<NetworkResult>();
        Client.S.Lobby.OnFatalError += reasons.Add;
        lobby.Misbehave = x => RawAnswer.Refusal(x, 1007);
        await client.Pass(TimeSpan.FromMinutes(1));
        int asked = lobby.Requests.Length;
        await client.Pass(TimeSpan.FromMinutes(10));
        Assert.Equal([NetworkResult.UserBanned], reasons);
        Assert.Equal(asked, lobby.Requests.Length);
    });

    [Fact]
    public void Whoever_plays_on_after_a_login_that_failed_is_saved() => TestGame.Run(async game =>
    {
        using var lobby = new RawLobby(game);
        using var client = await LobbyGame.StartAsync(game, lobby);
        lobby.Misbehave = _ => new RawAnswer(461, []);
        Client.S.Disconnect();
        var config = new ConnectionConfig { Mode = UrlConnectionMode.LocalUrl, Urls = [lobby.Url] };
        Assert.Equal(NetworkResult.UnknownError, await Client.S.BeginConnectAsync(config, client.Observer));
        game.Log.ExpectError("An error occurred: Status Code from Server: 461 and Message: Said");
        client.Profile.IncStatsCounter("steps");
        await client.Pass(TimeSpan.FromSeconds(2));
        Assert.False(ServerProfile.S.HasUnsavedChanges);
    });

    [Fact]
    public void The_player_s_other_game_ends_this_one() => TestGame.Run(async game =>
    {
        using var lobby = new RawLobby(game);
        using var client = await LobbyGame.StartAsync(game, lobby);
        var reasons = new List<NetworkResult>();
        Client.S.Lobby.OnFatalError += reasons.Add;
        lobby.Misbehave = x => RawAnswer.Refusal(x, 1009);
        await client.Pass(TimeSpan.FromMinutes(10));
        Assert.Equal([NetworkResult.AnotherSessionConnected], reasons);
        Assert.Equal("KeepAliveReq", lobby.Requests[^1].Name);
    });

    [Fact]
    public void Only_a_game_that_somebody_looks_at_keeps_its_session() => TestGame.Run(async game =>
    {
        using var lobby = new RawLobby(game);
        using var client = await LobbyGame.StartAsync(game, lobby);
        Client.S.OnApplicationDeactivate();
        Assert.Equal(0, await CountSignsOfLifeAsync());
        Client.S.OnApplicationActivate();
        Assert.InRange(await CountSignsOfLifeAsync(), 3, 4);

        async Task<int> CountSignsOfLifeAsync()
        {
            int before = lobby.Requests.Length;
            await client.Pass(TimeSpan.FromMinutes(1));
            return lobby.Requests.Skip(before).Count(x => x.Name == "KeepAliveReq");
        }
    });

    /// <summary>The answer to a request from before a new login comes late; it speaks of the session before.</summary>
    [Fact]
    public void What_an_old_session_says_concerns_nobody() => TestGame.Run(async game =>
    {
        using var lobby = new RawLobby(game);
        using var client = await LobbyGame.StartAsync(game, lobby);
        Client.S.Lobby.OnFatalError += x => Assert.Fail(x.ToString());
        using var gate = new ManualResetEventSlim();
        lobby.Misbehave = request =>
        {
            if (request.Name == "KeepAliveReq")
                return RawAnswer.Cut;
            if (request.Session == null || request.Profile != null)
                return null;
            gate.Wait(TestContext.Current.CancellationToken);
            return RawAnswer.Refusal(request, 1009);
        };
        var late = Client.S.Lobby.Connection.PostAsync(new ExorcsimGlobalEventInfoReq(), OperationType.Background, TestContext.Current.CancellationToken);
        await Assert.ThrowsAsync<NetworkErrorException>(() => Client.S.Lobby.Connection.PostAsync(new KeepAliveReq(), OperationType.Background, TestContext.Current.CancellationToken));
        var back = new TaskCompletionSource();
        Client.S.Lobby.OnConnected += back.SetResult;
        game.Clock.Advance(TimeSpan.FromSeconds(1));
        await back.Task;
        lobby.Misbehave = _ => null;
        gate.Set();
        await Assert.ThrowsAsync<NetworkErrorException>(() => late);
        await client.Pass(TimeSpan.FromMinutes(1));
        Assert.True(Client.S.Lobby.IsConnected);
        Assert.Equal(2, lobby.Names.Count(x => x == "NewConnectionReq"));
    });

    [Fact]
    public void What_is_spent_while_the_line_is_cut_stays_spent() => TestGame.Run(async game =>
    {
        using var lobby = new RawLobby(game);
        var device = await LobbyGame.PlayAloneAsync(game, coins: 5000);
        using var client = await LobbyGame.StartAsync(game, lobby, device);
        int lost = 0;
        Client.S.Lobby.OnConnectionLost += () => lost++;
        int coins = ServerProfile.S.GetResource(ResourceType.SoftCurrency);
        var rules = LibCore.Running.MainThread.Current;
        lobby.Misbehave = request =>
        {
            if (request.Name is not ("KeepAliveReq" or "NewConnectionReq"))
                return null;
            rules.Send(_ => ServerProfile.S.ChangeResource(ResourceType.SoftCurrency, -100), null);
            if (request.Name == "NewConnectionReq")
                lobby.Misbehave = _ => null;
            return request.Name == "KeepAliveReq" ? RawAnswer.Cut : null;
        };
        await client.Pass(TimeSpan.FromSeconds(17));
        Assert.Equal((1, true, 0), (lost, Client.S.Lobby.IsConnected, client.Observer.Questions));
        Assert.Equal(coins - 200, ServerProfile.S.GetResource(ResourceType.SoftCurrency));
    });

    [Fact]
    public void A_lobby_in_maintenance_is_tried_again_at_once_when_the_player_wants() => TestGame.Run(async game =>
    {
        using var lobby = new RawLobby(game);
        using var client = await LobbyGame.StartAsync(game, lobby);
        int refusals = 2;
        lobby.Misbehave = _ => refusals-- > 0 ? new RawAnswer(463, []) : null;
        await client.Pass(TimeSpan.FromSeconds(17));
        Assert.Equal((true, 1), (Client.S.Lobby.IsConnected, client.Observer.MaintenanceNotices));
        game.Log.ExpectError("463");
        game.Log.ExpectError("463");
    });

    [Fact]
    public void Whoever_waits_for_the_end_of_a_maintenance_plays_on_when_the_lobby_goes_away() => TestGame.Run(async game =>
    {
        using var lobby = new RawLobby(game);
        using var client = await LobbyGame.StartAsync(game, lobby);
        int refusals = 2;
        lobby.Misbehave = _ => new RawAnswer(refusals-- > 0 ? 463 : 500, []);
        await client.Pass(TimeSpan.FromSeconds(20));
        Assert.Equal((1, false), (client.Observer.MaintenanceNotices, client.Observer.IsWaiting));
        game.Log.ExpectError("463");
        game.Log.ExpectError("463");
        game.Log.ExpectError("500");
    });

    [Fact]
    public void An_upload_without_an_answer_is_no_reason_to_leave() => TestGame.Run(async game =>
    {
        using var lobby = new RawLobby(game);
        using var client = await LobbyGame.StartAsync(game, lobby);
        lobby.Misbehave = x => x.Profile == null ? null : RawAnswer.WithoutResult(x);
        await client.Profile.ForceSaveProfileAsync();
        game.Log.ExpectError("Connection failed");
        await client.Pass(TimeSpan.FromSeconds(1));
        Assert.True(Client.S.Lobby.IsConnected);
    });

    private static RemoteServerConnection Trusting(System.Security.Cryptography.X509Certificates.X509Certificate2? certificate) =>
        new(certificate == null ? null : [certificate]);
}
