using RuvAzor.Data;
using RuvAzor.Host;

namespace LogicTests.Rules;

public class UpgradesTests
{
    private const long Nimbram = 1;

    private static ProfileProgress Progress => ServerProfile.S.Progress;

    [Fact]
    public void A_level_takes_copies_and_money_and_the_basic_ability_follows() => TestServer.Run(async server =>
    {
        var creature = Own(count: 2, level: 1);
        Assert.Null(await server.Rules.UpgradeCreatureAsync(Nimbram, wasCollected: false));

        Progress.Level = 2;
        var result = await server.Rules.UpgradeCreatureAsync(Nimbram, wasCollected: false);
        Assert.Same(creature, result?.Creature);
        Assert.Equal((2, 0, 2), (creature.Level, creature.Count, creature.GetAbilityLevel(CreatureAbilityType.Basic)));
        Assert.Equal(170, ServerProfile.S.GetResource(ResourceType.SoftCurrency));
        Assert.Equal(25, ServerProfile.S.GetResource(ResourceType.Exp));
        Assert.Equal(21, ServerProfile.S.GetResource(ResourceType.HardCurrency));

        Progress.Level = 3;
        Assert.Null(await server.Rules.UpgradeCreatureAsync(Nimbram, wasCollected: false));
        Assert.Equal(170, ServerProfile.S.GetResource(ResourceType.SoftCurrency));
    });

    [Fact]
    public void An_ability_costs_money_and_stones_and_never_outgrows_its_creature() => TestServer.Run(async server =>
    {
        var creature = Own(count: 1, level: 1);
        Assert.False(await server.Rules.UpgradeCreatureAbilityAsync(Nimbram, CreatureAbilityType.Additional));
        Assert.Empty(creature.Abilities);

        var price = StaticData.S.Creatures[Nimbram].AdditionalAbility!.UpgradePrices!.ItemsList[0].Resources;
        price.ForEach(x => ServerProfile.S.ChangeResource(x.Type, x.Amount));
        var before = price.ConvertAll(x => ServerProfile.S.GetResource(x.Type) - x.Amount);
        Assert.True(await server.Rules.UpgradeCreatureAbilityAsync(Nimbram, CreatureAbilityType.Additional));
        Assert.Equal(2, creature.GetAbilityLevel(CreatureAbilityType.Additional));
        Assert.Equal(before, price.ConvertAll(x => ServerProfile.S.GetResource(x.Type)));

        price.ForEach(x => ServerProfile.S.ChangeResource(x.Type, 1000));
        Assert.False(await server.Rules.UpgradeCreatureAbilityAsync(Nimbram, CreatureAbilityType.Additional));
        Assert.False(await server.Rules.UpgradeCreatureAbilityAsync(Nimbram, CreatureAbilityType.Basic));
    });

    [Fact]
    public void A_star_takes_its_stones() => TestServer.Run(async server =>
    {
        var creature = Own(count: 1, level: 1);
        Assert.False(await server.Rules.IncreaseCreatureStarRating(Nimbram));
        server.Game.Log.ExpectError(
            "Can't increase creature star rating - not enough items - 10 instances of resource StoneGreen are required, while player has only 0");

        ServerProfile.S.ChangeResource(ResourceType.StoneGreen, 12);
        Assert.True(await server.Rules.IncreaseCreatureStarRating(Nimbram));
        Assert.Equal((1, 2), (creature.Stars, ServerProfile.S.GetResource(ResourceType.StoneGreen)));
        Assert.Equal(ProfileUpdateFlags.Progress | ProfileUpdateFlags.Collection, server.Client.Announced);
    });

    [Theory]
    [InlineData(2, 1, 1, 0, "creature #2 was not found in player collection!")]
    [InlineData(1, 1, 1, 5, "max star rating 5 is already reached!")]
    [InlineData(1, 2, 1, 0, "creature will become available only on player level 2!")]
    public void The_log_tells_why_there_is_no_star(long dataRef, int level, int count, int stars, string reason) => TestServer.Run(async server =>
    {
        Own(count, level).Stars = stars;

        Assert.False(await server.Rules.IncreaseCreatureStarRating(dataRef));
        server.Game.Log.ExpectError("Can't increase creature star rating - " + reason);
        Assert.Empty(server.Client.Events);
    });

    [Fact]
    public void The_last_copy_can_be_exchanged_but_not_the_creature_itself() => TestServer.Run(async server =>
    {
        var creature = Own(count: 1, level: 1);
        var rewards = await server.Rules.ExchangeCreatureForItems(Nimbram);

        Assert.False(rewards!.IsEmpty);
        Assert.All(rewards.Rewards, x => Assert.True(ServerProfile.S.GetResource(new ResourceType(x.Type.name)) >= x.Amount));
        Assert.Equal((0, CreatureCollectionState.Collected), (creature.Count, creature.CollectionState));
        Assert.Null(await server.Rules.ExchangeCreatureForItems(Nimbram));
        server.Game.Log.ExpectError("Can't exchange creature for items - no available creatures with id 1!");
    });

    [Fact]
    public void A_species_is_seen_for_the_first_time_only_once() => TestServer.Run(async server =>
    {
        await server.Rules.ViewCreatureAsync(5);
        await server.Rules.ViewCreatureAsync(5);

        Assert.Equal(CreatureCollectionState.NotCollected, Assert.Single(ServerProfile.S.Collection.Creatures).CollectionState);
        Assert.Single(server.Client.Of<ProfileUpdatedEvent>());
    });

    private static CollectedCreatureInfo Own(int count, int level)
    {
        var creature = new CollectedCreatureInfo
        {
            DataRef = Nimbram,
            Count = count,
            Level = level,
            CollectionState = CreatureCollectionState.Collected,
        };
        ServerProfile.S.Collection.Creatures = [creature];
        return creature;
    }
}
