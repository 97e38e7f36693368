namespace ClientLogicTests.Lobby.Peer;

/// <summary>What the client has sent, taken apart by hand.</summary>
internal sealed class RawRequest
{
    private const string ProfileLayout = """
        Id:int64 Nickname:bytes UpdateTimeUTC:int64 Level:int32 CharacterDataId:int64 MaxBattlePower:int32
        GlobalLeaderboardIteration:int32 Rating:int32 VictoriesCount:int32 DefeatsCount:int32 WinRating:float
        DuelIteration:int32 DuelistPoints:int32 DuelVictoriesCount:int32 DuelDefeatsCount:int32
        GladiatorArenaVictoriesCount:int32 GladiatorArenaDefeatsCount:int32 GladiatorArenaIteration:int32 GladiatorPoints:int32
        IsFullTeam:bool WasTutorialCompleted:bool
        DamageUpgrade:float CatchingTimeUpgrade:float CatchingDistanceUpgrade:float ChestDistanceUpgrade:float
        TeamData:bytes ClientData:bytes DuelistsLeaderboardRewardData:bytes GladiatorArenaRewardData:bytes GlobalLeaderboardRewardData:bytes
        ExorcismGlobalEventIteration:int32 ExorcismGlobalEventCounter:int32
        """;

    private static readonly Dictionary<Guid, (string Name, string Layout, bool HasProfile)> Known = new()
    {
        [new("8c4cd484-70af-4dc0-9c94-0c87c2266a69")] = ("NewConnectionReq", "DeviceId:text SocialId:text LastGameDataUpdateTime:time", false),
        [new("dc87ba43-673f-4f46-92b5-cb23bfc46b60")] = ("CreateProfileReq", "DeviceId:text SocialId:text", true),
        [new("70325039-0b40-449f-890b-ef306b7ee521")] = ("UpdateProfileReq", "", true),
        [new("c47d0ff9-9de0-42ab-a8df-46f19f7bbb24")] = ("KeepAliveReq", "", false),
        [new("266ea54d-0190-4fbe-a89b-412ce88e2a04")] = ("GlobalLeaderboardDataReq", "", false),
        [new("fb1dc472-f5be-4240-8575-602616c7797c")] = ("DuelistsLeaderboardDataReq", "", false),
        [new("498b6685-f84e-44e6-aafc-26e7e8720360")] = ("GladiatorArenaLeaderboardDataReq", "", false),
        [new("21285f8a-0081-48c5-8526-02df95f91853")] = ("LeaderboardRewardsClaimingDataReq", "", false),
    };

    /// <param name="protocol">The header that names the protocol and the client.</param>
    /// <param name="body">A whole envelope.</param>
    public RawRequest(string protocol, byte[] body)
    {
        using var s = new BinaryReader(new MemoryStream(body));
        Protocol = protocol;
        Assert.Equal(1, s.ReadInt16());
        Assert.True(s.ReadBoolean());
        Assert.Equal(new Guid("15ac8fc5-5f8a-4131-9677-474cc09818bd"), new Guid(s.ReadBytes(16)));
        Uid = new Guid(s.ReadBytes(16));
        if (s.ReadBoolean())
            Session = RawRecord.Read(s, "SessionId:guid PlayerId:int64 GameDataVersion:text");
        Assert.True(s.ReadBoolean());
        var type = new Guid(s.ReadBytes(16));
        if (!Known.TryGetValue(type, out var known))
        {
            Name = type.ToString();
            return;
        }

        Name = known.Name;
        Fields = RawRecord.Read(s, known.Layout);
        if (known.HasProfile && s.ReadBoolean())
            Profile = RawRecord.Read(s, ProfileLayout);
    }

    public string Protocol { get; }

    public Guid Uid { get; }

    public RawRecord? Session { get; }

    /// <summary>The type's number for requests that no test looks into.</summary>
    public string Name { get; }

    public RawRecord Fields { get; } = new("");

    public RawRecord? Profile { get; }

    public override string ToString() => Name;
}
