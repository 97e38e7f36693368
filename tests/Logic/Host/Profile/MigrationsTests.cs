using RuvAzor.Data;
using RuvAzor.Host;

namespace LogicTests.Host;

public class MigrationsTests
{
    private const int Build = 130;

    private static readonly ResourceType Egg = new("PetEgg_001");

    private static ServerProfile Profile => ServerProfile.S;

    [Theory]
    [InlineData(Build - 1, 0)]
    [InlineData(Build, 1)]
    [InlineData(Build + 10, 1)]
    public void A_change_is_made_to_profiles_up_to_its_build(int lastBuild, int eggs) => TestServer.Run(server =>
    {
        Profile.Tutorial.TutorialStep = TutorialStep.Completed;
        Load(server, (lastBuild, MigrationCommand.MigrateGiveDragonEgg), (lastBuild, MigrationCommand.MigrateGiveDragonEgg));
        Assert.Equal(eggs, Profile.GetResource(Egg));
    });

    [Theory]
    [InlineData(CreatureRarityType.Legendary, 20, 40)]
    [InlineData(CreatureRarityType.Epic, 5, 17)]
    [InlineData(CreatureRarityType.Rare, 5, 5)]
    public void Creatures_get_the_levels_of_today_whether_they_are_played_or_packed(CreatureRarityType rarity, int level, int expected) =>
        TestServer.Run(server =>
        {
            var species = StaticData.S.Creatures.Values.First(x => x.Rarity == rarity);
            (species.BaseLevel, species.NumUpgrades) = (10, 31);
            var creature = new CollectedCreatureInfo
            {
                DataRef = species.DataId,
                Level = level,
                Count = 1,
                CollectionState = CreatureCollectionState.Collected,
                Abilities = [new(CreatureAbilityType.Basic, level), new(CreatureAbilityType.Ultimate, 0)],
            };
            Profile.Collection.Creatures = [creature];
            var packed = server.Rules.TrySaveProfile(force: true, out _, out _, out _)!;
            (byte[] team, byte[] client) = (packed.TeamData!, packed.ClientData!);

            Load(server, (Build, MigrationCommand.MigrateCreaturesV2));
            Assert.Equal([expected, expected, 0], Levels(creature));
            StaticData.S.Settings.MigrationTable![0].MinVersion = 131;
            Assert.True(ProfileSerializationMigrationHelper.ConvertProfile_V2(ref team, ref client));
            packed.ClientData = client;
            Assert.Equal([expected, expected, 0], Levels(ProfileSerialization.FromRemote(packed).Collection!.Creatures[0]));
        });

    [Fact]
    public void The_one_pet_of_old_joins_the_collection_and_its_egg_comes_back() => TestServer.Run(server =>
    {
        var pet = StaticData.S.Pets.Values.First();
        var other = StaticData.S.Pets.Values.Last();
        long egg = StaticData.S.GetEggDataByPetId(pet.DataId)!.DataId;
        (Profile.Base.PetId, Profile.Base.LastIncubationEggTypeId, Profile.Base.IncubationTimeSpendSeconds) = (pet.DataId, egg, 5);
        Profile.ChangeResource(other.PetType, 3);

        Load(server, (Build, MigrationCommand.MigratePetCollection), (Build, MigrationCommand.MigrationPetCollectionRemoveresources));
        Assert.Equal([(pet.DataId, 1), (other.DataId, 3)], Profile.Collection.Pets.Select(x => (x.DataRef, x.Count)));
        Assert.Equal(1, Profile.GetResource(StaticData.S.GetEggResourceType(egg)!.Value));
        Assert.Equal(0, Profile.GetResource(other.PetType));
        Assert.Null(Profile.Base.LastIncubationEggTypeId);
    });

    private static int[] Levels(CollectedCreatureInfo creature) => [creature.Level, .. creature.Abilities.Select(x => x.Level)];

    private static void Load(TestServer server, params (int MinVersion, MigrationCommand Command)[] table)
    {
        StaticData.S.Settings.MigrationTable = [.. table.Select(x => new MigrationTableData { MinVersion = x.MinVersion, Command = x.Command })];
        var profile = Profile.ExportClientProfile(ProfileUpdateFlags.All);
        profile.BuildVersion = Build;
        Profile.InitProfile(profile, server.Controller);
    }
}
