using LibCore.Serialization;
using RuvAzor.Data;

namespace DataModelTests.Lobby;

public class MessageBytesTests
{
    public static TheoryData<IFastSerializable, string> Fields => new()
    {
        { new KeepAliveReq(), "" },
        {
            new DuelistDataReq { PlayersGroupIndex = 1, VariantIndex = 2, FallbackPlayersGroupIndex = 3, FallbackVariantIndex = 4 },
            "0100020003000400"
        },
        { new GlobalLeaderboardPlayerDetailsReq { PlayerPlace = 5 }, "05000000" },
        {
            new LeaderboardRewardsClaimingDataReq { LeaderboardType = LeaderboardTypes.GladiatorArena, IterationIndex = 7 },
            "0207000000"
        },
        { new LeaderboardRewardDataInfo(RewardTypes.Compass_L2, 3), "0803000000" },
        { new NewConnectionRes(), "00" + "00" + "00" + "FFFFFFFF" + "0000000000000000" },
        {
            new NewConnectionRes { CompressedUpdatedGameData = [], PendingEvents = [] },
            "00" + "00" + "0100000000" + "00000000" + "0000000000000000"
        },
        { new BattleArenaDebugData(), "00000000" },
    };

    [Theory]
    [MemberData(nameof(Fields), DisableDiscoveryEnumeration = true)]
    public void The_fields_have_their_bytes(IFastSerializable message, string hex)
    {
        var stream = new MemoryStream();
        message.Write(new BinaryWriter(stream));
        Assert.Equal(hex, Convert.ToHexString(stream.ToArray()));
    }

    [Fact]
    public void A_request_without_fields_is_its_class()
    {
        FastSerializer.Init(false);
        Assert.Equal("010001F90F7DC4E09DAB42A8DF46F19F7BBB24", Convert.ToHexString(FastSerializer.SerializeAbstract(new KeepAliveReq())));
    }

    [Fact]
    public void Opponents_in_a_list_keep_their_order_and_a_bad_count_is_none()
    {
        var written = new DuelistPlayerGroupsDebugData
        {
            DataList =
            [
                new() { BattleData = { Id = 1, Damage_Upgrade = 0.5f }, BattleDebugData = { Duel_Defeats_Count = 2 } },
                new() { BattleData = { Id = 3, Nickname = [4] }, BattleDebugData = { Rating = 5 } },
            ],
        };
        var read = FastSerializer.DeserializeStatic<DuelistPlayerGroupsDebugData>(FastSerializer.SerializeStatic(written));
        Assert.Equivalent(written, read, strict: true);

        var stream = new MemoryStream([0xFF, 0xFF, 0xFF, 0xFF, 1]);
        read!.Read(new BinaryReader(stream));
        Assert.Empty(read.DataList);
        Assert.Equal(4, stream.Position);
    }
}
