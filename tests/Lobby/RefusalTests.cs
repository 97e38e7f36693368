using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using LibCore.Files;
using RuvAzor.Data;
using RuvAzor.Lobby;

namespace LobbyTests;

public class RefusalTests
{
    [Theory]
    [InlineData("1-1.0", 200)]
    [InlineData("1-1.2.3", 200)]
    [InlineData("1-0.9", 462)]
    [InlineData("1-0.dev", 462)]
    [InlineData("2-1.0", 460)]
    [InlineData("", 460)]
    public async Task Games_that_speak_otherwise_are_turned_away(string version, int status)
    {
        await using var lobby = await TestLobby.StartAsync("--LeastClientVersion", "1.0");
        lobby.Http.DefaultRequestHeaders.Remove("pv");
        lobby.Http.DefaultRequestHeaders.Add("pv", version);
        using var answer = await new TestPlayer(lobby, "one").PutAsync(new NewConnectionReq { DeviceId = "one" });
        Assert.Equal(status, (int)answer.StatusCode);
    }

    [Fact]
    public async Task Maintenance_needs_no_restart()
    {
        await using var lobby = await TestLobby.StartAsync();
        var player = await TestPlayer.JoinAsync(lobby, "one");
        foreach (var (isOn, status) in new[] { ("true", 463), ("false", 200) })
        {
            await lobby.ChangeSettingsAsync($$"""{ "Maintenance": {{isOn}} }""");
            using var answer = await player.PutAsync(new KeepAliveReq());
            Assert.Equal(status, (int)answer.StatusCode);
        }
    }

    [Theory]
    [InlineData("""{ "LeastClientVersion": "2" }""")]
    [InlineData("""{ "Maintenance": "perhaps" }""")]
    [InlineData("""{ "Maintenance": tru""")]
    [InlineData("""{ "LoginsPerAddress": 0 }""")]
    [InlineData("""{ "Maintainance": true }""")]
    [InlineData("""{ "Proxies": "127.0.0.1" }""")]
    [InlineData("""{ "Addresses": ["lobby.example.org"] }""")]
    [InlineData("""{ "Logging": { "LogLevel": { "Default": "Loud" } } }""")]
    public async Task A_slip_in_the_settings_changes_nothing(string json)
    {
        await using var lobby = await TestLobby.StartAsync();
        var player = await TestPlayer.JoinAsync(lobby, "one");
        await lobby.ChangeSettingsAsync(json);
        await player.AskAsync<TimeSyncRes>(new KeepAliveReq());
        lobby.ExpectError("The settings stay as they were");
    }

    [Theory]
    [InlineData(true, "--Urls", "https://*:443", "--Maintenance=true")]
    [InlineData(false, "--Maintenance")]
    [InlineData(false, "--Maintenance", "--LeastRanked", "5")]
    [InlineData(false, "https://*:443")]
    public void Nothing_behind_the_command_is_passed_over(bool isFine, params string[] args) =>
        Assert.Equal(isFine, Xunit.Record.Exception(() => SettingsReader.CheckArguments(args)) == null);

    [Fact]
    public async Task What_nobody_can_read_or_should_see_is_not_taken()
    {
        await using var lobby = await TestLobby.StartAsync();
        Assert.Equal(HttpStatusCode.BadRequest, await PutAsync([1, 2, 3]));
        Assert.Equal(HttpStatusCode.RequestEntityTooLarge, await PutAsync(new byte[300_000]));

        var player = await TestPlayer.JoinAsync(lobby, "one");
        byte[] packed = player.Profile.ClientData!;
        Assert.Equal(HttpStatusCode.BadRequest, await UploadAsync(x => x.Nickname = new byte[65]));
        Assert.Equal(HttpStatusCode.BadRequest, await UploadAsync(x => x.Nickname = null));
        Assert.Equal(HttpStatusCode.BadRequest, await UploadAsync(x => x.TeamData = new byte[9000]));
        Assert.Equal(HttpStatusCode.BadRequest, await UploadAsync(x => x.ClientData = null));
        Assert.Equal(HttpStatusCode.BadRequest, await UploadAsync(x => x.ClientData = [0, 0x20, 0, 0, 1, 0]));
        Assert.Equal(HttpStatusCode.BadRequest, await UploadAsync(x => x.ClientData = [0, 0, 0, 4, 0, .. "{\"A\""u8]));
        Assert.Equal(HttpStatusCode.BadRequest, await UploadAsync(x => x.ClientData = [0, 0, 1, 0, 1, 31, 5]));
        Assert.Equal(HttpStatusCode.BadRequest, await UploadAsync(x => x.ClientData = [0, 0, 0, 27, 0, .. "{\"Profile\":{\"Base\":{\""u8, 0xff, .. "\":1}}}"u8]));
        Assert.Equal(HttpStatusCode.BadRequest, await UploadAsync(x => x.ClientData = [.. packed, .. new byte[65536]]));
        Assert.Equal(HttpStatusCode.OK, await UploadAsync(x => x.ClientData = packed));

        async Task<HttpStatusCode> PutAsync(byte[] body)
        {
            using var answer = await lobby.Http.PutAsync("lobby", new ByteArrayContent(body));
            return answer.StatusCode;
        }

        async Task<HttpStatusCode> UploadAsync(Action<ProfilePackedInfo> spoil)
        {
            var profile = new ProfilePackedInfo { Nickname = [1], ClientData = packed };
            spoil(profile);
            using var answer = await player.PutAsync(new UpdateProfileReq { Profile = profile, WasDuelsDataChanged = true });
            return answer.StatusCode;
        }
    }

    [Fact]
    public async Task Sessions_count_for_themselves_and_newcomers_by_address()
    {
        await using var lobby = await TestLobby.StartAsync("--RequestsPerSession", "5", "--LoginsPerAddress", "4");
        var first = await TestPlayer.JoinAsync(lobby, "first");
        var second = await TestPlayer.JoinAsync(lobby, "second");
        using var login = await new TestPlayer(lobby, "third").PutAsync(new NewConnectionReq { DeviceId = "third" });
        Assert.Equal(HttpStatusCode.TooManyRequests, login.StatusCode);
        for (int i = 0; i < 5; i++)
            await first.AskAsync<TimeSyncRes>(new KeepAliveReq());
        using var tooMuch = await first.PutAsync(new KeepAliveReq());
        Assert.Equal(HttpStatusCode.TooManyRequests, tooMuch.StatusCode);
        await second.AskAsync<TimeSyncRes>(new KeepAliveReq());
    }

    [Fact]
    public async Task So_many_may_join_from_one_address_in_an_hour()
    {
        await using var lobby = await TestLobby.StartAsync("--NewPlayersPerAddress", "2");
        var player = await TestPlayer.JoinAsync(lobby, "first");
        using (var failed = await new TestPlayer(lobby, "second").PutAsync(new CreateProfileReq { DeviceId = "second" }))
            Assert.Equal(HttpStatusCode.BadRequest, failed.StatusCode);
        await TestPlayer.JoinAsync(lobby, "second");
        using var third = await new TestPlayer(lobby, "third").PutAsync(new CreateProfileReq { DeviceId = "third", Profile = player.Profile });
        Assert.Equal(HttpStatusCode.TooManyRequests, third.StatusCode);
        await player.LogInAsync();
    }

    /// <summary>A session is quickly invented: it opens no way around the limits, and the real ones go on beside it.</summary>
    [Fact]
    public async Task Whoever_invents_sessions_counts_as_a_newcomer()
    {
        await using var lobby = await TestLobby.StartAsync("--LoginsPerAddress", "6");
        var player = await TestPlayer.JoinAsync(lobby, "one");
        var statuses = new List<HttpStatusCode>();
        foreach (var request in new NetOperationRequest[] { new KeepAliveReq(), new NewConnectionReq { DeviceId = "two" }, new CreateProfileReq { DeviceId = "two", Profile = player.Profile } })
        {
            for (int i = 0; i < 3; i++)
            {
                var stranger = new TestPlayer(lobby, "two") { Session = new() { SessionId = Guid.NewGuid(), PlayerId = player.Id } };
                using var answer = await stranger.PutAsync(request);
                statuses.Add(answer.StatusCode);
            }
        }

        Assert.Equal([.. Enumerable.Repeat(HttpStatusCode.OK, 4), .. Enumerable.Repeat(HttpStatusCode.TooManyRequests, 5)], statuses);
        await player.AskAsync<TimeSyncRes>(new KeepAliveReq());
    }

    [Theory, InlineData("127.0.0.1", 200), InlineData("10.0.0.1", 429), InlineData("", 429)]
    public async Task Only_the_proxy_may_say_who_calls(string proxy, int status)
    {
        await using var lobby = await TestLobby.StartAsync(["--LoginsPerAddress", "1", .. proxy == "" ? Array.Empty<string>() : ["--Proxies:0", proxy]]);
        foreach (var (caller, expected) in new[] { ("5.5.5.5", 200), ("6.6.6.6", status) })
        {
            lobby.Http.DefaultRequestHeaders.Remove("X-Forwarded-For");
            lobby.Http.DefaultRequestHeaders.Add("X-Forwarded-For", caller);
            using var answer = await new TestPlayer(lobby, "one").PutAsync(new NewConnectionReq { DeviceId = "one" });
            Assert.Equal(expected, (int)answer.StatusCode);
        }
    }

    [Fact]
    public async Task It_speaks_in_private_with_a_certificate_from_its_settings()
    {
        using var key = RSA.Create(2048);
        var request = new CertificateRequest("CN=localhost", key, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
        using var certificate = request.CreateSelfSigned(DateTimeOffset.UnixEpoch, DateTimeOffset.UnixEpoch.AddYears(100));
        string file = Path.GetTempFileName();
        SafeFile.Write(file, certificate.Export(X509ContentType.Pfx, "secret"));
        await using var lobby = await TestLobby.StartAsync(
            "--Urls", "https://0.0.0.0:0", "--Kestrel:Certificates:Default:Path", file, "--Kestrel:Certificates:Default:Password", "secret");
        SafeFile.Delete(file);
        using var trusting = new HttpClientHandler { ServerCertificateCustomValidationCallback = (_, shown, _, _) => shown!.Thumbprint == certificate.Thumbprint };
        using var http = new HttpClient(trusting);
        var address = new UriBuilder(lobby.Http.BaseAddress!) { Host = "localhost", Path = "health" };
        using var answer = await http.GetAsync(address.Uri, TestContext.Current.CancellationToken);
        Assert.Equal(HttpStatusCode.OK, answer.StatusCode);
    }

    /// <summary>Another machine's; one that only the system may open fails in the same way.</summary>
    [Fact]
    public async Task An_address_that_it_cannot_have_is_named() =>
        Assert.Contains(
            "192.0.2.1:5999",
            (await Assert.ThrowsAsync<IOException>(() => TestLobby.StartAsync("--Urls", "http://192.0.2.1:5999", "--Proxies:0", "10.0.0.1"))).Message);

    /// <summary>As those have none under whose names services run.</summary>
    [Fact]
    public async Task It_needs_no_home_when_its_folder_is_set()
    {
        const string home = "XDG_DATA_HOME";
        string? before = Environment.GetEnvironmentVariable(home);
        Environment.SetEnvironmentVariable(home, "/dev/null/none");
        try
        {
            await (await TestLobby.StartAsync()).DisposeAsync();
        }
        finally
        {
            Environment.SetEnvironmentVariable(home, before);
        }
    }

    [Theory]
    [InlineData("http://0.0.0.0:0", "", false)]
    [InlineData("http://127.0.0.1:0;http://*:0", "", false)]
    [InlineData("http://0.0.0.0:0", "10.0.0.1", true)]
    [InlineData("http://localhost:PORT", "", true)]
    public async Task Secrets_leave_the_machine_only_in_private(string urls, string proxy, bool starts)
    {
        urls = urls.Replace("PORT", $"{FindFreePort()}", StringComparison.Ordinal);
        string[] settings = proxy == "" ? ["--Urls", urls] : ["--Urls", urls, "--Proxies:0", proxy];
        if (starts)
            await (await TestLobby.StartAsync(settings)).DisposeAsync();
        else
            Assert.Contains("can be reached from other machines", (await Assert.ThrowsAsync<ArgumentException>(() => TestLobby.StartAsync(settings))).Message);
    }

    /// <summary>The service finds one by itself only for an address in numbers.</summary>
    private static int FindFreePort()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        return ((IPEndPoint)listener.LocalEndpoint).Port;
    }
}
