using LibCore.Running;
using RuvAzor.Data;
using RuvAzor.Host;

namespace LogicTests.Rules;

public class SessionTests
{
    private const string FileName = "profile-131.data";

    [Fact]
    public void A_profile_goes_on_after_a_restart() => TestGame.Run(game =>
    {
        var system = new MemorySystemData();
        long id;
        int money;
        using (var first = TestServer.Start(game, system))
        {
            Assert.Null(first.Rules.LoadLocalProfile());
            first.Rules.InitFromRemoteProfile(first.Rules.CreateLocalProfile(save: true), autoCreateNew: false);
            id = ServerProfile.S.Id;
            money = ServerProfile.S.ChangeResource(ResourceType.HardCurrency, 12345);
            first.Rules.SetTutorialStep(TutorialStep.Completed);
            first.Rules.OnSessionLogin();
            Assert.NotNull(first.Rules.TrySaveProfile(force: false, out _, out _, out _));
            Assert.Null(first.Rules.TrySaveProfile(force: false, out _, out _, out _));
        }

        using var second = TestServer.Start(game, system);
        var packed = second.Rules.LoadLocalProfile()!;
        Assert.Equal(money, second.Rules.ToProfileSelectInfo(packed).HardCurrency);
        second.Rules.InitFromRemoteProfile(packed, autoCreateNew: false);
        second.Rules.OnSessionLogin();
        Assert.Equal(id, ServerProfile.S.Id);
        Assert.Equal(money, ServerProfile.S.GetResource(ResourceType.HardCurrency));
        Assert.Equal(2, ServerProfile.S.Base.SessionsCount);
    });

    [Fact]
    public void A_game_that_ends_before_it_has_a_profile_saves_none() => TestGame.Run(game =>
    {
        var system = new MemorySystemData();
        using (var first = TestServer.Start(game, system))
            first.Rules.CreateLocalProfile(save: true);
        using (var second = TestServer.Start(game, system))
            Assert.Null(second.Rules.TrySaveProfile(force: true, out _, out _, out _));
        using var third = TestServer.Start(game, system);
        Assert.NotNull(third.Rules.LoadLocalProfile());
    });

    [Fact]
    public void The_newest_readable_file_is_taken() => TestGame.Run(game =>
    {
        var system = new MemorySystemData { BuildVersion = 128 };
        long id;
        using (var server = TestServer.Start(game, system))
        {
            server.Rules.CreateLocalProfile(save: true);
            id = ServerProfile.S.Id;
        }

        system.BuildVersion = 131;
        system.Files[FileName] = [9, 8, 7];
        using var later = TestServer.Start(game, system);
        later.Rules.InitFromRemoteProfile(later.Rules.LoadLocalProfile()!, autoCreateNew: false);
        Assert.Equal(id, ServerProfile.S.Id);
        Assert.Contains(game.Log.Lines, x => x.Contains($"Error reading profile from '{FileName}'", StringComparison.Ordinal));
    });

    /// <summary>A clock that was put back brings the same second again.</summary>
    [Fact]
    public void Profiles_of_the_same_second_are_kept_side_by_side() => TestGame.Run(game =>
    {
        using var server = TestServer.Start(game);
        var first = server.Rules.CreateLocalProfile(save: false);
        ServerProfile.S.ChangeResource(ResourceType.Exp, 500);
        var second = server.Rules.TrySaveProfile(force: true, out _, out _, out _)!;
        first.UpdateTimeUTC = second.UpdateTimeUTC;
        Assert.All([first, second, first, second], x => Assert.True(ProfileSerialization.KeepCopy(x)));
        Assert.Equal(2, server.System.Files.Keys.Count(x => x.EndsWith(".bak", StringComparison.Ordinal)));
    });

    /// <summary>Each build plays its own file, so what he did there is unknown to the newer one.</summary>
    [Theory]
    [InlineData(60, 100, true)]
    [InlineData(60, 0, false)]
    [InlineData(0, 100, false)]
    public void Whoever_went_back_to_an_older_build_goes_on_from_where_he_came_farthest(int secondsLater, int farther, bool isTaken) => TestGame.Run(game =>
    {
        const string taken = "before", kept = "after";
        var system = new MemorySystemData { BuildVersion = 130 };
        Play(x => x.Rules.CreateLocalProfile(save: true), 0, taken);
        system.BuildVersion = 131;
        Play(Load, 1000, kept);
        system.BuildVersion = 130;
        game.Pass(TimeSpan.FromSeconds(secondsLater));
        Play(Load, 1000 + farther, taken);
        system.BuildVersion = 131;

        using var server = TestServer.Start(game, system);
        Load(server);
        Assert.Equal(isTaken ? taken : kept, ServerProfile.S.Base.Nickname);
        Assert.Equal(isTaken, system.Files.Keys.Any(x => x.EndsWith(".bak", StringComparison.Ordinal)));

        static void Load(TestServer server) => server.Rules.InitFromRemoteProfile(server.Rules.LoadLocalProfile()!, autoCreateNew: false);

        void Play(Action<TestServer> begin, int experience, string name)
        {
            using var server = TestServer.Start(game, system);
            begin(server);
            ServerProfile.S.ChangeResource(ResourceType.Exp, experience - ServerProfile.S.GetResource(ResourceType.Exp));
            ServerProfile.S.Base.Nickname = name;
            server.Rules.TrySaveProfile(force: true, out _, out _, out _);
        }
    });

    /// <summary>A game may be killed at any time.</summary>
    [Fact]
    public void A_find_leaves_the_map_when_the_player_is_saved_with_it() => TestServer.Run(async server =>
    {
        server.Rules.LoadQuadsForLocations([server.System.LastPlayerPosition!.Value]);
        ServerMap.S.AllQuads[0].Dynamic.Chests.Add(new MapChestInfo { Id = ServerMap.S.GetNextId(), DataRef = 2001 });
        server.Rules.TrySaveProfile(force: true, out _, out _, out _);
        foreach (bool isSaved in new[] { false, true })
        {
            var quad = ServerMap.S.AllQuads[0];
            Assert.NotNull(await server.Rules.OpenChestAsync(new MapItemDesc(quad.Id, quad.Dynamic.Chests[^1].Id)));
            if (isSaved)
                server.Rules.TrySaveProfile(force: false, out _, out _, out _);
            ServerMap.S.LoadOrCreateLocal(forceClear: false);
            Assert.Equal(isSaved, ServerMap.S.AllQuads[0].Dynamic.Chests[^1].IsOpened);
        }
    });

    /// <summary>A new one would be saved over it, also over the last one that is left after a save that was broken off.</summary>
    [Theory, InlineData(FileName), InlineData(FileName + ".old")]
    public void A_profile_that_cannot_be_opened_now_is_no_missing_one(string onlyFile) => TestServer.Run(server =>
    {
        server.Rules.CreateLocalProfile(save: true);
        Server.S.Files.Finish();
        server.System.Files.TryRemove(FileName, out byte[]? bytes);
        server.System.Files[onlyFile] = bytes!;
        server.System.Unreadable.Add(onlyFile);
        Assert.Throws<IOException>(() => server.Rules.LoadLocalProfile());
        server.System.Unreadable.Clear();
        Assert.NotNull(server.Rules.LoadLocalProfile());
    });

    /// <summary>An older build's file is looked at, too, when it was played later.</summary>
    [Fact]
    public void A_fault_in_another_file_costs_nobody_his_profile() => TestServer.Run(server =>
    {
        server.Rules.CreateLocalProfile(save: true);
        Server.S.Files.Finish();
        string text = new BinaryReader(new MemoryStream(server.System.Files[FileName])).ReadString();
        using var older = new MemoryStream();
        new BinaryWriter(older).Write(text.Replace("\"UpdateTimeUTC\":6", "\"UpdateTimeUTC\":7").Replace("\"ResourcesV2\":[", "\"ResourcesV2\":[null,"));
        server.System.Files["profile-130.data"] = older.ToArray();
        Assert.NotNull(server.Rules.LoadLocalProfile());
    });

    /// <summary>Some systems take the old file away before the new one has its name.</summary>
    [Fact]
    public void A_save_that_was_broken_off_leaves_the_one_before() => TestServer.Run(server =>
    {
        server.Rules.CreateLocalProfile(save: true);
        Server.S.Files.Finish();
        Assert.True(server.System.Files.TryRemove(FileName, out byte[]? before));
        server.System.Files[FileName + ".old"] = before;
        Assert.NotNull(server.Rules.LoadLocalProfile());
    });

    [Fact]
    public void A_profile_that_cannot_be_installed_is_kept_before_a_new_one_begins() => TestServer.Run(server =>
    {
        server.Rules.CreateLocalProfile(save: true);
        Server.S.Files.Finish();
        server.System.Files[FileName] = [1, 2, 3];
        server.Rules.InitFromRemoteProfile(new ProfilePackedInfo(), autoCreateNew: true);
        server.Game.Log.ExpectError("reset current profile!");
        server.Game.Log.ExpectError("Cannot load ClientData");
        Assert.Equal([1, 2, 3], server.System.Files[ProfileSerialization.DamagedProfile!]);
        Assert.NotNull(server.Rules.LoadLocalProfile());
        Assert.Throws<InvalidDataException>(() => server.Rules.InitFromRemoteProfile(new ProfilePackedInfo(), autoCreateNew: false));
    });

    [Fact]
    public void A_profile_that_an_update_cannot_install_is_kept_and_told_of() => TestGame.Run(game =>
    {
        var system = new MemorySystemData { BuildVersion = 128 };
        using (var before = TestServer.Start(game, system))
            before.Rules.CreateLocalProfile(save: true);
        system.BuildVersion = 131;
        using var server = TestServer.Start(game, system);
        var profile = server.Rules.LoadLocalProfile()!;
        profile.ClientData = null;
        server.Rules.InitFromRemoteProfile(profile, autoCreateNew: true);
        game.Log.ExpectError("reset current profile!");
        game.Log.ExpectError("Cannot load ClientData");
        Assert.Equal(system.Files["profile-128.data"], system.Files[ProfileSerialization.DamagedProfile!]);
    });

    [Theory, InlineData("map_static.data"), InlineData("map_dynamic_shared.data")]
    public void A_map_that_cannot_be_read_costs_the_player_nothing(string fileName) => TestServer.Run(server =>
    {
        ServerMap.S.LoadOrCreateLocal(forceClear: true);
        int money = ServerProfile.S.ChangeResource(ResourceType.SoftCurrency, 12345);
        server.System.Unreadable.Add(fileName);
        server.Rules.InitFromRemoteProfile(server.Rules.TrySaveProfile(force: true, out _, out _, out _)!, autoCreateNew: true);
        Assert.Equal(money, ServerProfile.S.GetResource(ResourceType.SoftCurrency));
    });

    [Fact]
    public void A_slip_in_a_lobby_s_offers_costs_the_player_nothing() => TestServer.Run(server =>
    {
        ServerProfile.S.Tutorial.TutorialStep = TutorialStep.Completed;
        int money = ServerProfile.S.ChangeResource(ResourceType.SoftCurrency, 12345);
        StaticData.S.RemoteGameData.BonusPacks.Add(null!);
        server.Rules.InitFromRemoteProfile(server.Rules.TrySaveProfile(force: true, out _, out _, out _)!, autoCreateNew: true);
        Assert.Equal(money, ServerProfile.S.GetResource(ResourceType.SoftCurrency));
        server.Game.Log.ExpectError(nameof(NullReferenceException));
    });

    [Fact]
    public void A_save_that_fails_is_tried_again_and_told_once() => TestServer.Run(server =>
    {
        server.System.Unwritable.Add(FileName);
        for (int second = 1; second < 5; second++)
        {
            server.Rules.IncStatsCounter("seconds");
            server.Rules.TrySaveProfile(force: false, out _, out _, out _);
            server.Game.Pass(TimeSpan.FromSeconds(1));
        }

        server.Game.Log.ExpectError("Profile caching write error: The disk is full");
        server.System.Unwritable.Clear();
        server.Game.Pass(TimeSpan.FromSeconds(1));
        server.Rules.InitFromRemoteProfile(server.Rules.LoadLocalProfile()!, autoCreateNew: false);
        Assert.Equal(4, ServerProfile.S.Base.GetStatsCounter("seconds"));
    });

    /// <summary>Whoever asks while a slow disk is tried again must not take the file for written: it would stay unwritten, and nobody would be told.</summary>
    [Fact]
    public void A_save_is_not_done_before_the_disk_has_taken_it() => TestGame.Run(game =>
    {
        var system = new SlowDisk();
        var files = new PlayerFiles(system);
        var saved = files.WriteAsync(FileName, [1], "Not saved: ");
        MainThread.Current.WaitForWork(TimeSpan.FromSeconds(30));
        Assert.False(files.Finish());
        game.Log.ExpectError("Not saved: In use");
        system.IsFree = true;
        game.RunUntil(() => saved.IsCompleted);
        Assert.Equal([1], system.Files[FileName]);
    });

    [Fact]
    public void The_lobby_hears_of_new_figures_once() => TestServer.Run(server =>
    {
        server.Rules.TrySaveProfile(force: true, out _, out _, out _);
        ServerProfile.S.ChangeResource(ResourceType.Rating, 1);
        ServerProfile.S.Progress.DuelWins++;
        server.Rules.TrySaveProfile(force: true, out bool ranking, out bool duels, out bool gladiators);
        Assert.Equal((true, true, false), (ranking, duels, gladiators));
        server.Rules.TrySaveProfile(force: true, out ranking, out duels, out gladiators);
        Assert.Equal((false, false, false), (ranking, duels, gladiators));
    });

    /// <summary>It refuses a file only when that is closed, and the game goes on meanwhile.</summary>
    private sealed class SlowDisk : MemorySystemData
    {
        public bool IsFree { get; set; }

        public override Stream WriteFile(string fileName) => IsFree ? base.WriteFile(fileName) : new Refused();

        private sealed class Refused : MemoryStream
        {
            protected override void Dispose(bool disposing)
            {
                if (MainThread.IsInstalled)
                    MainThread.Current.Pump();
                throw new IOException("In use");
            }
        }
    }
}
