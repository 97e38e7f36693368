using LibCore.Serialization;
using RuvAzor.Data;
using RuvAzor.Host;

namespace LogicTests.Host;

public class GameDataTests
{
    [Fact]
    public void What_a_broken_file_has_left_behind_does_not_spoil_the_next_one() => TestServer.Run(_ =>
    {
        var chest = new ChestData { Rarity = ChestRarityType.Common, Rewards = new RewardDataList(presetRef: -5) };
        byte[] data = FastSerializer.SerializeStatic(new FullClientData { Chests = { [1] = chest } });
        Assert.Throws<BinSerializationException>(() => Server.S.LoadStaticData(data[..^1]));
        Server.S.LoadStaticData(TestResources.Load("_gameData"));
        Assert.NotEmpty(StaticData.S.Chests);
    });
}
