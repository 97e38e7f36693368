using RuvAzor.Data;
using RuvAzor.Host;
using TestBed;

// Plays on in the given folder and saves without end, for a test that kills it. Each line is a number of saves: first what it has found on the
// disk, then what has just become safe there.
TestGame.Run(game =>
{
    const string counter = "saves";
    using var server = TestServer.Start(game, new FolderSystemData(new PlayerFolder(args[0])));
    server.Rules.InitFromRemoteProfile(server.Rules.LoadLocalProfile() ?? server.Rules.CreateLocalProfile(save: false), autoCreateNew: false);
    while (true)
    {
        Server.S.Files.Finish();
        Console.WriteLine(ServerProfile.S.Base.GetStatsCounter(counter));
        server.Rules.IncStatsCounter(counter);
        server.Rules.TrySaveProfile(force: false, out _, out _, out _);
    }
});
