using System.Text;
using ClientLogicTests.Lobby.Peer;
using LibCore.Running;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace ClientLogicTests.Lobby;

/// <summary>How a player comes into the lobby, and which profile he plays.</summary>
public class LoginTests
{
    [Fact]
    public void A_new_player_introduces_himself() => TestGame.Run(async game =>
    {
        using var lobby = new RawLobby(game);
        using var client = await LobbyGame.StartAsync(game, lobby);
        Assert.Equal(NetworkResult.OK, client.StartResult);
        Assert.Equal(["NewConnectionReq", "CreateProfileReq", "UpdateProfileReq"], lobby.Names);
        Assert.Equal("test", lobby.Requests[0].Fields["DeviceId"]);
        Assert.Null(lobby.Requests[1].Session);
        Assert.Equal(RawLobby.PlayerId, lobby.Requests[2].Session!["PlayerId"]);
        Assert.All(lobby.Requests, x => Assert.Equal("1-1", x.Protocol));
        Assert.Equal(3, lobby.Requests.Select(x => x.Uid).Distinct().Count());
        Assert.Equal((RawLobby.PlayerId, RawLobby.PlayerId), (ClientProfile.S.ServerPlayerId, ServerProfile.RemoteServerPlayedId));
        Assert.Equal((3, 3), client.Observer.Requests);
        Assert.False(Client.S.Lobby.IsUsingOfflineProfile);
    });

    [Theory]
    [InlineData(ProfileSelectResult.LocalProfile, 100)]
    [InlineData(ProfileSelectResult.RemoteProfile, 5000)]
    public void Between_two_players_of_one_device_the_player_chooses(ProfileSelectResult choice, int coins) => TestGame.Run(async game =>
    {
        using var lobby = new RawLobby(game);
        await LobbyGame.LeaveProfileAsync(game, lobby, coins: 5000);
        int before = lobby.Names.Length;
        var device = await LobbyGame.PlayAloneAsync(game, coins: 100);
        using var client = await LobbyGame.StartAsync(game, lobby, device, new TestObserver { Choice = choice });
        Assert.Equal(1, client.Observer.Questions);
        Assert.Equal(choice == ProfileSelectResult.LocalProfile ? ["NewConnectionReq", "UpdateProfileReq"] : ["NewConnectionReq"], lobby.Names[before..]);
        Assert.InRange(ClientProfile.S.GetResource(ResourceType.SoftCurrency), coins, coins + 1000);

        // He may want the other one after all.
        Server.S.Files.Finish();
        string kept = Assert.Single(device.Files.Keys, x => x.EndsWith(".bak", StringComparison.Ordinal));
        device.Files[$"profile-{device.BuildVersion}.data"] = device.Files[kept];
        int others = 5100 - coins;
        Assert.InRange(ProfileSerialization.LoadFromDisk()!.Profile!.Progress!.GetResource(ResourceType.SoftCurrency), others, others + 1000);
    });

    /// <summary>There is nothing to ask where nobody would want the lobby's profile, or where he has been asked before.</summary>
    [Theory]
    [InlineData(5000, TutorialStep.NotStarted, false)]
    [InlineData(5000, TutorialStep.Completed, true)]
    [InlineData(50, TutorialStep.Completed, false)]
    public void A_player_is_asked_only_when_he_must_be(int coins, TutorialStep step, bool wasAsked) => TestGame.Run(async game =>
    {
        using var lobby = new RawLobby(game);
        await LobbyGame.LeaveProfileAsync(game, lobby, coins, step);
        var device = await LobbyGame.PlayAloneAsync(game, coins: 100);
        var observer = new TestObserver { UserAlreadySelectedProfile = wasAsked, Choice = ProfileSelectResult.RemoteProfile };
        using var client = await LobbyGame.StartAsync(game, lobby, device, observer);
        Assert.Equal(0, observer.Questions);
        Assert.InRange(ClientProfile.S.GetResource(ResourceType.SoftCurrency), 100, 1100);
        Assert.Equal("UpdateProfileReq", lobby.Names[^1]);
    });

    /// <summary>What he has spent since the last upload is no reason to ask.</summary>
    [Fact]
    public void A_player_who_has_spent_something_comes_back() => TestGame.Run(async game =>
    {
        using var lobby = new RawLobby(game);
        var device = await LobbyGame.PlayAloneAsync(game, coins: 5000);
        using (await LobbyGame.StartAsync(game, lobby, device))
            ServerProfile.S.ChangeResource(ResourceType.SoftCurrency, -4000);
        using var client = await LobbyGame.StartAsync(game, lobby, device);
        Assert.Equal(0, client.Observer.Questions);
        Assert.InRange(ClientProfile.S.GetResource(ResourceType.SoftCurrency), 1000, 2000);
    });

    /// <summary>A game that has only been opened at home is saved later than the one that he has played elsewhere, but has not come as far.</summary>
    [Theory]
    [InlineData(ProfileSelectResult.RemoteProfile, false, false, 500)]
    [InlineData(ProfileSelectResult.RemoteProfile, false, true, 500)]
    [InlineData(ProfileSelectResult.LocalProfile, false, true, 0)]
    [InlineData(ProfileSelectResult.LocalProfile, true, false, 500)]
    [InlineData(ProfileSelectResult.LocalProfile, true, true, 500)]
    public void A_player_goes_on_from_another_computer(ProfileSelectResult choice, bool wasAsked, bool wasOpened, int experience) => TestGame.Run(async game =>
    {
        using var lobby = new RawLobby(game);
        var home = await LobbyGame.PlayAloneAsync(game, coins: 100);
        using (await LobbyGame.StartAsync(game, lobby, home))
            Assert.Equal("UpdateProfileReq", lobby.Names[^1]);
        await LobbyGame.PlayElsewhereAsync(game, lobby, home, ResourceType.Exp, 500);
        if (wasOpened)
        {
            using var alone = await TestClient.StartAsync(game, home);
            await alone.Profile.ForceSaveProfileAsync();
        }

        // His choice holds though the lobby hears of it only later.
        int lost = 1;
        lobby.Misbehave = x => x.Name == "UpdateProfileReq" && lost-- > 0 ? RawAnswer.Cut : null;
        var observer = new TestObserver { Choice = choice, UserAlreadySelectedProfile = wasAsked };
        using var back = await LobbyGame.StartAsync(game, lobby, home, observer);
        observer.UserAlreadySelectedProfile = true;
        await back.Pass(TimeSpan.FromMinutes(1));
        Assert.Equal(ConnectionStatus.Connected, Client.S.Lobby.Status);
        Assert.Equal((wasAsked ? 0 : 1, experience), (observer.Questions, ClientProfile.S.GetResource(ResourceType.Exp)));
        Server.S.Files.Finish();
        Assert.Single(home.Files.Keys, x => x.EndsWith(".bak", StringComparison.Ordinal));
    });

    /// <summary>Not everything brings experience.</summary>
    [Fact]
    public void What_was_only_found_on_another_computer_is_kept() => TestGame.Run(async game =>
    {
        using var lobby = new RawLobby(game);
        var home = await LobbyGame.PlayAloneAsync(game, coins: 100);
        await LobbyGame.PlayElsewhereAsync(game, lobby, home, ResourceType.SoftCurrency, 5000);
        using var back = await LobbyGame.StartAsync(game, lobby, home, new TestObserver { UserAlreadySelectedProfile = true });
        Assert.InRange(ClientProfile.S.GetResource(ResourceType.SoftCurrency), 5100, 6100);
    });

    /// <summary>The network may come up after the game. What he has done elsewhere stays in the lobby, until he has come farther here.</summary>
    [Theory, InlineData(0, 500), InlineData(600, 600)]
    public void A_lobby_that_is_reached_late_keeps_what_was_done_on_another_computer(int gained, int experience) => TestGame.Run(async game =>
    {
        using var lobby = new RawLobby(game);
        var home = await LobbyGame.PlayAloneAsync(game, coins: 100);
        await LobbyGame.PlayElsewhereAsync(game, lobby, home, ResourceType.Exp, 500);
        var observer = new TestObserver { UserAlreadySelectedProfile = true };
        lobby.Stop();
        using (var client = await LobbyGame.StartAsync(game, lobby, home, observer))
        {
            lobby.Start();
            await client.Pass(TimeSpan.FromMinutes(1));
            Assert.Equal(0, ClientProfile.S.GetResource(ResourceType.Exp));
            ServerProfile.S.ChangeResource(ResourceType.Exp, gained);
        }

        using var next = await LobbyGame.StartAsync(game, lobby, home, observer);
        Assert.Equal((0, experience), (observer.Questions, ClientProfile.S.GetResource(ResourceType.Exp)));
        Assert.Contains(home.Files.Keys, x => x.EndsWith(".bak", StringComparison.Ordinal));
    });

    /// <summary>He has played on here without the lobby, and come farther than on the other computer.</summary>
    [Fact]
    public void What_gives_way_in_the_lobby_is_kept_here_once() => TestGame.Run(async game =>
    {
        using var lobby = new RawLobby(game);
        var home = await LobbyGame.PlayAloneAsync(game, coins: 100);
        await LobbyGame.PlayElsewhereAsync(game, lobby, home, ResourceType.Exp, 500);
        using (await TestClient.StartAsync(game, home))
            ServerProfile.S.ChangeResource(ResourceType.Exp, 600);
        for (int i = 0; i < 2; i++)
        {
            using var client = await LobbyGame.StartAsync(game, lobby, home);
            Assert.Equal((0, 600), (client.Observer.Questions, ClientProfile.S.GetResource(ResourceType.Exp)));
            Server.S.Files.Finish();
            Assert.Single(home.Files.Keys, x => x.EndsWith(".bak", StringComparison.Ordinal));
            ServerProfile.S.ChangeResource(ResourceType.SoftCurrency, -50);
            await client.Pass(TimeSpan.FromMinutes(2));
        }
    });

    /// <summary>The line was cut, or the disk had no room for the lobby's profile.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void A_choice_holds_also_when_the_lobby_hears_of_it_only_at_the_next_start(bool isDiskFull) => TestGame.Run(async game =>
    {
        using var lobby = new RawLobby(game);
        var home = await LobbyGame.PlayAloneAsync(game, coins: 100);
        await LobbyGame.PlayElsewhereAsync(game, lobby, home, ResourceType.Exp, 500);
        var observer = new TestObserver { Choice = ProfileSelectResult.LocalProfile };
        string copy = CopyOf(lobby, home);
        if (isDiskFull)
            home.Unwritable.Add(copy);
        else
            lobby.Misbehave = static x => x.Name == "UpdateProfileReq" ? RawAnswer.Cut : null;
        using (var client = await LobbyGame.StartAsync(game, lobby, home, observer))
        {
            observer.UserAlreadySelectedProfile = true;
            await client.Pass(TimeSpan.FromSeconds(2));
        }

        if (isDiskFull)
            game.Log.ExpectError("The disk is full");
        home.Unwritable.Clear();
        lobby.Misbehave = static _ => null;
        using var next = await LobbyGame.StartAsync(game, lobby, home, observer);
        Assert.Equal((1, 0), (observer.Questions, ClientProfile.S.GetResource(ResourceType.Exp)));
        Assert.Contains(copy, home.Files.Keys);
    });

    /// <summary>
    /// The newer files are damaged, or the disk didn't take them. What this computer has left in the lobby then knows more than its file, also when the
    /// lobby is reached only during play.
    /// </summary>
    [Theory]
    [InlineData(false, false, 0)]
    [InlineData(false, true, 0)]
    [InlineData(true, false, 0)]
    [InlineData(true, true, 0)]
    [InlineData(false, true, 600)]
    public void An_older_file_overwrites_nothing_in_the_lobby(bool isFromElsewhere, bool isLobbyLate, int gained) => TestGame.Run(async game =>
    {
        using var lobby = new RawLobby(game);
        var home = await LobbyGame.PlayAloneAsync(game, coins: 100);
        if (isFromElsewhere)
            await LobbyGame.PlayElsewhereAsync(game, lobby, home, ResourceType.Exp, 500);
        using (await TestClient.StartAsync(game, home))
            Server.S.Files.Finish();
        var (file, observer) = ($"profile-{home.BuildVersion}.data", new TestObserver { UserAlreadySelectedProfile = true });
        byte[] older = home.Files[file];
        game.Clock.Advance(TimeSpan.FromHours(1));
        using (var client = await LobbyGame.StartAsync(game, lobby, home, observer))
        {
            if (!isFromElsewhere)
            {
                ServerProfile.S.ChangeResource(ResourceType.Exp, 500);
                await client.Profile.ForceSaveProfileAsync();
            }
        }

        home.Files[file] = older;
        if (isLobbyLate)
            lobby.Stop();
        using (var client = await LobbyGame.StartAsync(game, lobby, home, observer))
        {
            ServerProfile.S.ChangeResource(ResourceType.Exp, gained);
            if (isLobbyLate)
                lobby.Start();
            await client.Pass(TimeSpan.FromMinutes(1));
        }

        using var next = await LobbyGame.StartAsync(game, lobby, home, observer);
        Assert.Equal(Math.Max(gained, 500), ClientProfile.S.GetResource(ResourceType.Exp));
        Server.S.Files.Finish();
        Assert.Contains(home.Files.Keys, x => x.EndsWith(".bak", StringComparison.Ordinal));
    });

    /// <summary>He has come farther here, or prefers this one, but the disk has no room for what he has done on the other computer.</summary>
    [Theory, InlineData(600, 0), InlineData(0, 1)]
    public void The_lobby_s_profile_gives_way_only_when_it_is_kept(int experience, int questions) => TestGame.Run(async game =>
    {
        using var lobby = new RawLobby(game);
        var home = await LobbyGame.PlayAloneAsync(game, coins: 100);
        await LobbyGame.PlayElsewhereAsync(game, lobby, home, ResourceType.Exp, 500);
        using (await TestClient.StartAsync(game, home))
            ServerProfile.S.ChangeResource(ResourceType.Exp, experience);
        string copy = CopyOf(lobby, home);
        home.Unwritable.Add(copy);
        int before = lobby.Names.Length;
        using var client = await LobbyGame.StartAsync(game, lobby, home, new TestObserver { Choice = ProfileSelectResult.LocalProfile });
        client.Observer.UserAlreadySelectedProfile = questions > 0;
        await client.Pass(TimeSpan.FromMinutes(1));
        game.Log.ExpectError("The disk is full");
        Assert.All(lobby.Names[before..], x => Assert.Equal("NewConnectionReq", x));
        home.Unwritable.Clear();
        await client.Pass(TimeSpan.FromMinutes(1));
        Assert.Equal(ConnectionStatus.Connected, Client.S.Lobby.Status);
        Assert.Equal((questions, experience), (client.Observer.Questions, ClientProfile.S.GetResource(ResourceType.Exp)));
        Assert.Contains(copy, home.Files.Keys);
    });

    /// <summary>He has lost nothing, so nobody tells him of a new game.</summary>
    [Fact]
    public void Whose_file_is_damaged_goes_on_from_the_lobby() => TestGame.Run(async game =>
    {
        using var lobby = new RawLobby(game);
        var home = await LobbyGame.PlayAloneAsync(game, coins: 5000);
        using (await LobbyGame.StartAsync(game, lobby, home))
            Server.S.Files.Finish();
        home.Files[$"profile-{home.BuildVersion}.data"] = [1, 2, 3];
        using var client = await LobbyGame.StartAsync(game, lobby, home);
        Assert.InRange(ClientProfile.S.GetResource(ResourceType.SoftCurrency), 5000, 6000);
        Assert.Null(ProfileSerialization.DamagedProfile);
    });

    /// <summary>He was asked once, about something else. His file is gone since, and the game began anew while the lobby was away.</summary>
    [Fact]
    public void Whoever_had_to_begin_anew_gets_back_what_the_lobby_has() => TestGame.Run(async game =>
    {
        using var lobby = new RawLobby(game);
        await LobbyGame.PlayElsewhereAsync(game, lobby, await LobbyGame.PlayAloneAsync(game, coins: 100), ResourceType.Exp, 500);
        var (home, observer) = (new MemorySystemData(), new TestObserver { UserAlreadySelectedProfile = true });
        lobby.Stop();
        using (var client = await LobbyGame.StartAsync(game, lobby, home, observer))
        {
            lobby.Start();
            await client.Pass(TimeSpan.FromMinutes(1));
        }

        using var next = await LobbyGame.StartAsync(game, lobby, home, observer);
        Assert.Equal((0, 500), (observer.Questions, ClientProfile.S.GetResource(ResourceType.Exp)));
    });

    /// <summary>It can be read, but what an update changes in it fails.</summary>
    [Fact]
    public void A_profile_that_fails_stays_in_the_lobby() => TestGame.Run(async game =>
    {
        using var lobby = new RawLobby(game);
        await LobbyGame.LeaveProfileAsync(game, lobby, coins: 5000);
        string text = Encoding.UTF8.GetString(ProfilePackedDataHelper.Unpack((byte[])lobby.Profile!["ClientData"]));
        lobby.Told["ClientData"] = ProfilePackedDataHelper.Pack(Encoding.UTF8.GetBytes(text.Replace("\"Base\":{", "\"Base\":{\"PetId\":9,", StringComparison.Ordinal)));
        var (thread, update) = (MainThread.Current, new MigrationTableData { MinVersion = 1000, Command = MigrationCommand.MigratePetCollection });
        lobby.Misbehave = _ =>
        {
            thread.Post(_ => StaticData.S.Settings.MigrationTable = [update], null);
            return null;
        };
        int before = lobby.Names.Length;
        using var client = await LobbyGame.StartAsync(game, lobby, new MemorySystemData());
        game.Log.ExpectError(nameof(KeyNotFoundException));
        await client.Pass(TimeSpan.FromMinutes(1));
        Assert.All(lobby.Names[before..], x => Assert.Equal("NewConnectionReq", x));
        Assert.Equal(1, ClientProfile.S.Progress.Level);
    });

    [Fact]
    public void A_copy_that_the_lobby_s_disk_has_spoilt_shuts_nobody_out() => TestGame.Run(async game =>
    {
        using var lobby = new RawLobby(game);
        var device = await LobbyGame.PlayAloneAsync(game, coins: 5000);
        using (await LobbyGame.StartAsync(game, lobby, device))
            lobby.Told["ClientData"] = new byte[] { 1, 2, 3, 4, 5, 6, 7, 8 };
        using var client = await LobbyGame.StartAsync(game, lobby, device);
        Assert.Equal((NetworkResult.OK, "UpdateProfileReq"), (client.StartResult, lobby.Names[^1]));
        Assert.InRange(ClientProfile.S.GetResource(ResourceType.SoftCurrency), 5000, 6000);
    });

    /// <summary>A newer game may have brought it. Whoever has a profile here goes on with that.</summary>
    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 700)]
    public void A_lobby_s_profile_that_can_not_be_played_here_is_kept(bool hasProfile, int coins) => TestGame.Run(async game =>
    {
        using var lobby = new RawLobby(game);
        await LobbyGame.LeaveProfileAsync(game, lobby, coins: 5000);
        string text = Encoding.UTF8.GetString(ProfilePackedDataHelper.Unpack((byte[])lobby.Profile!["ClientData"]));
        string newer = text.Replace("\"Tutorial\":{", "\"Tutorial\":7,\"New\":{", StringComparison.Ordinal);
        lobby.Told["ClientData"] = ProfilePackedDataHelper.Pack(Encoding.UTF8.GetBytes(newer));
        var device = hasProfile ? await LobbyGame.PlayAloneAsync(game, coins) : new MemorySystemData();
        using var client = await LobbyGame.StartAsync(game, lobby, device);
        Assert.Equal((NetworkResult.OK, 0), (client.StartResult, client.Observer.Questions));
        Assert.InRange(ClientProfile.S.GetResource(ResourceType.SoftCurrency), coins, coins + 500);
        Server.S.Files.Finish();
        var kept = Assert.Single(device.Files, x => x.Key.EndsWith(".bak", StringComparison.Ordinal));
        Assert.EndsWith(newer, Encoding.UTF8.GetString(kept.Value), StringComparison.Ordinal);
        Assert.Equal(hasProfile ? null : kept.Key, ProfileSerialization.DamagedProfile);
    });

    [Fact]
    public void A_running_game_goes_on_when_the_lobby_knows_somebody_else() => TestGame.Run(async game =>
    {
        using var lobby = new RawLobby(game);
        await LobbyGame.LeaveProfileAsync(game, lobby, coins: 5000);
        int before = lobby.Names.Length;
        var device = await LobbyGame.PlayAloneAsync(game, coins: 100);
        lobby.Stop();
        using var client = await LobbyGame.StartAsync(game, lobby, device);
        long player = ClientProfile.S.PlayerId;
        lobby.Start();
        await client.Pass(TimeSpan.FromMinutes(5));
        Assert.Equal(["NewConnectionReq"], lobby.Names[before..]);
        Assert.Equal((0, ConnectionStatus.Disconnected), (client.Observer.Questions, Client.S.Lobby.Status));
        Assert.Equal(player, ClientProfile.S.PlayerId);

        // He still saves, and can try again.
        client.Profile.IncStatsCounter("steps");
        await client.Pass(TimeSpan.FromSeconds(2));
        Assert.False(ServerProfile.S.HasUnsavedChanges);
        Assert.Equal(NetworkResult.ProfileDuplication, await Client.S.BeginConnectAsync(new ConnectionConfig { Mode = UrlConnectionMode.LocalUrl, Urls = [lobby.Url] }, client.Observer));
        client.Profile.IncStatsCounter("steps");
        await client.Pass(TimeSpan.FromSeconds(2));
        Assert.False(ServerProfile.S.HasUnsavedChanges);
    });

    /// <summary>A computer may start with a wrong clock and put it right while the game runs. What the lobby has then seems to be newer.</summary>
    [Fact]
    public void A_clock_that_was_ahead_shuts_nobody_out() => TestGame.Run(async game =>
    {
        using var lobby = new RawLobby(game);
        var device = await LobbyGame.PlayAloneAsync(game, coins: 5000);
        GameplayTime.UpdateServer(GameplayTime.UtcTicks + 5 * TimeSpan.TicksPerHour, fromRemote: false);
        using var client = await LobbyGame.StartAsync(game, lobby, device);
        await client.Profile.ForceSaveProfileAsync();
        GameplayTime.UpdateServer(GameplayTime.LocalClientUtcNowTicks, fromRemote: false);
        ServerProfile.S.ChangeResource(ResourceType.SoftCurrency, -4000);
        lobby.Stop();
        await client.Pass(TimeSpan.FromMinutes(1));
        lobby.Start();
        await client.Pass(TimeSpan.FromMinutes(1));
        Assert.Equal((0, ConnectionStatus.Connected), (client.Observer.Questions, Client.S.Lobby.Status));
    });

    /// <summary>A first season keeps what the player has earned before; the next one begins at 0.</summary>
    [Fact]
    public void The_lobby_says_which_season_is_on() => TestGame.Run(async game =>
    {
        using var lobby = new RawLobby(game);
        var device = await LobbyGame.PlayAloneAsync(game, coins: 0);
        lobby.Told["GlobalLeaderboardIteration"] = 3;
        lobby.Told["DuelistsLeaderboardRewardData"] = new byte[] { 1, 2 };
        using (await LobbyGame.StartAsync(game, lobby, device))
        {
            ServerProfile.S.ChangeResource(ResourceType.Rating, 50);
            Assert.Equal(3, ClientProfile.S.Base.GlobalLeaderboardIteration);
            Assert.Equal([1, 2], ClientProfile.S.Base.DuelistsLeaderboardRewardData);
        }

        lobby.Told["DuelistsLeaderboardRewardData"] = Array.Empty<byte>();
        using (await LobbyGame.StartAsync(game, lobby, device))
        {
            Assert.Equal(50, ClientProfile.S.GetResource(ResourceType.Rating));
            Assert.Equal([1, 2], ClientProfile.S.Base.DuelistsLeaderboardRewardData);
        }

        lobby.Told["GlobalLeaderboardIteration"] = 4;
        using (await LobbyGame.StartAsync(game, lobby, device))
            Assert.Equal((4, 0), (ClientProfile.S.Base.GlobalLeaderboardIteration, ClientProfile.S.GetResource(ResourceType.Rating)));
    });

    [Fact]
    public void A_document_on_the_web_says_where_the_lobby_is() => TestGame.Run(async game =>
    {
        using var lobby = new RawLobby(game);
        using var web = new RawServer((head, _, _) => head == "GET /old/1 HTTP/1.1"
            ? new RawAnswer(404, [])
            : new RawAnswer(200, Encoding.UTF8.GetBytes($"\uFEFF\u200B{{\"serverAddress\": [\"{lobby.Url}\", \"http://127.0.0.1:1\"]}}")));
        var config = new ConnectionConfig { Mode = UrlConnectionMode.DownloadUrl, Urls = [web.Url + "/old/{0}", web.Url + "/new"] };
        using var client = await TestClient.StartAsync(game, null, new RemoteServerConnection(), config);
        Assert.Equal(NetworkResult.OK, client.StartResult);
        Assert.Equal(lobby.Url + "/lobby", Client.S.LobbyServerURL);
        game.Log.ExpectError("request.error code: '404 Said'");
    });

    /// <summary>Where this device keeps what gives way in the lobby.</summary>
    private static string CopyOf(RawLobby lobby, MemorySystemData device) =>
        $"profile-{device.BuildVersion}.data.{new DateTime((long)lobby.Profile!["UpdateTimeUTC"]):yyyyMMdd-HHmmss}.bak";
}
