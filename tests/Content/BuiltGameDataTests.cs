using LibCore.Serialization;
using RuvAzor.Data;

namespace ContentTests;

/// <summary>The data as the game loads it.</summary>
public class BuiltGameDataTests
{
    private static readonly FullClientData Data = Load<FullClientData>("_gameData");

    [Fact]
    public void Species_of_a_rarity_are_equally_strong()
    {
        foreach (var rarity in Data.Creatures.Values.GroupBy(x => x.Rarity))
        {
            foreach (int level in new[] { 1, 10, 20 })
            {
                var powers = rarity.Select(x => x.GetBattlePower(level, 0, [])).ToArray();
                Assert.InRange(powers.Max() / (double)powers.Min(), 1, 1.12);
            }
        }
    }

    [Fact]
    public void Texts_stand_in_the_order_of_the_languages()
    {
        var texts = Load<LocDataStorage>(LocKeys.LocalizationResourceName);

        var name = texts.SimpleKeys.Single(x => x.key == LocKeys.mainStoneWorld.key);
        Assert.Equal(["Stone World", "Каменный мир", "Steinwelt", "Monde de pierre"], Enum.GetValues<LocLanguage>().Select(x => name.Get(x)));
        var offer = texts.Entities.Single(x => x.key == EntityLocEntry.MakeKey(LocCategory.ShopItems, 60101));
        Assert.Equal("Knallbombe", offer.Get(LocLanguage.DE, EntityLocType.Name));
    }

    [Fact]
    public void Somebody_asks_for_each_kind_of_favour() =>
        Assert.Empty(Enum.GetValues<ContractTypes>().Except(Data.ContractTemplates.Values.Select(x => x.Type)));

    [Fact]
    public void What_a_lobby_would_send_is_there()
    {
        var remote = Load<GameDataInfo>("_remoteData");

        Assert.All(Data.GatheringEvents, x => Assert.Contains(x.DataId, remote.GameEvents.Keys));
        Assert.NotEmpty(remote.GlobalLeaderboardRewards);
    }

    private static T Load<T>(string name)
        where T : class, IFastSerializable, new()
    {
        FastSerializer.Init(force: false);
        return FastSerializer.DeserializeStatic<T>(File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "resources", name + ".bytes")))!;
    }
}
