using RuvAzor.Data;
using RuvAzor.Host;
using TestBed;

// Plays on in the given folder and saves without end, for a test that kills it. Each line is a number of saves: first what it has found on the
// disk, then what has just become safe there. Every save finds new ground, until the map is big enough.
TestGame.Run(game =>
{
    const string counter = "saves";
    const int bigEnough = 30;
    const double quad = 300;
    using var server = TestServer.Start(game, new FolderSystemData(new PlayerFolder(args[0])));
    server.Rules.InitFromRemoteProfile(server.Rules.LoadLocalProfile() ?? server.Rules.CreateLocalProfile(save: false), autoCreateNew: false);
    var home = server.System.LastPlayerPosition!.Value.ToVector2();
    while (true)
    {
        Server.S.Files.Finish();
        int saves = ServerProfile.S.Base.GetStatsCounter(counter);
        if (ServerMap.S.AllQuads.Count < Math.Min(saves, bigEnough))
            throw new InvalidDataException($"The map has lost ground: {ServerMap.S.AllQuads.Count} quads after {saves} saves");
        Console.WriteLine(saves);

        server.Rules.LoadQuadsForLocations([(home + new Position2(saves % bigEnough * quad, 0)).ToGlobal()]);
        server.Rules.IncStatsCounter(counter);
        server.Rules.TrySaveProfile(force: false, out _, out _, out _);
    }
});
