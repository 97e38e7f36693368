using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;
using RuvAzor.Utils;

namespace ClientLogicTests.Operations;

public class TeamsTests
{
    [Fact]
    public void The_strongest_three_fight_and_two_are_no_team() => TestClient.Run(client =>
    {
        var species = StaticData.S.Creatures.AvailableToPlayer().Take(5).ToList();

        // Equal in all but level and number.
        species.ForEach(x => (x.Rarity, x.BattlePower) = (CreatureRarityType.Rare, [new CreatureDataBattlePower { StarsBattlePower = [7] }]));
        species[3].Rarity = CreatureRarityType.Epic;
        species[4].BattlePower = [new CreatureDataBattlePower { StarsBattlePower = [8] }];
        long[] ids = [.. species.Select(x => x.DataId)];
        int[] levels = [1, 1, 2, 1, 1];
        ClientProfile.S.Collection.Creatures = [.. ids.Select((id, i) => Collected(id, levels[i]))];

        Assert.Equal([ids[4], ids[3], ids[2]], client.Profile.AutoSelectBattleTeam(false, null)!);
        ClientProfile.S.Progress.SequentialGladiatorArenaUnavailableCreaturesList.AddRange(ids[2..4]);
        Assert.Equal([ids[4], .. ids[..2].Order()], client.Profile.AutoSelectBattleTeam(true, null)!);
        ClientProfile.S.Collection.Creatures = ClientProfile.S.Collection.Creatures[..2];
        Assert.Null(client.Profile.AutoSelectBattleTeam(false, null));

        client.Profile.SetTeamByType(BattleTeamType.Arena, [0, ids[1], ids[4]]);
        Assert.Equal([ids[1]], client.Profile.GetTeamCreaturesByTeamType(BattleTeamType.Arena).Select(x => x.DataRef));
    });

    [Theory]
    [InlineData(25, 10, 10)]
    [InlineData(25, BattleCreatureExtensions.AtCreatureLevel, 20)]
    [InlineData(2, BattleCreatureExtensions.AtCreatureLevel, 3)]
    [InlineData(25, 1, null)]
    [InlineData(25, 0, null)]
    public void An_ability_is_as_strong_as_species_and_creature_allow(int creatureLevel, int wanted, int? expected)
    {
        var species = new CreatureData { Damage = new int[20], BasicAbility = new CreatureAbilityData { BaseLevel = 3 } };
        var abilities = new List<CreatureAbilityInfo>();
        BattleCreatureExtensions.GenerateAbility(abilities, CreatureAbilityType.Basic, species, creatureLevel, wanted);
        Assert.Equal(expected, abilities.SingleOrDefault()?.Level);
    }

    [Theory]
    [InlineData(99, 0)]
    [InlineData(100, 1)]
    [InlineData(299, 2)]
    [InlineData(300, 3)]
    [InlineData(699, 4)]
    [InlineData(700, 5)]
    public void Opponents_are_sought_in_bands_of_battle_power(int battlePower, int group) => TestClient.Run(client =>
    {
        ClientProfile.S.Base.MaxBattlePower = battlePower;
        Assert.Equal(group, client.Profile.CalculatePlayerBattlePowerGroup([0, 300], [100, 200]));
    });

    /// <summary>A team of one is packed with two empty places.</summary>
    [Fact]
    public void Another_player_s_team_becomes_a_battle() => TestClient.Run(_ =>
    {
        var species = StaticData.S.Creatures.AvailableToPlayer().First();
        var data = new FullDuelistBattleData
        {
            BaseBattleData = new DuelistBattleData { Nickname = DataProtection.Encrypt("Ann"), Character_Data_Id = 3 },
            Level = 4,
            Team_Data = ProfilePackedDataHelper.Serialize(new CollectedCreatureInfo?[] { null, Collected(species.DataId, 2), null }),
        };
        var battle = data.ToBattleDesc(BattleType.Duel);
        Assert.Equal((species.DataId, 2), (Assert.Single(battle.EnemyCreatures!).DataRef, battle.EnemyCreatures![0].Level));
        Assert.Equal(battle.EnemyCreatures[0].CurrentBattlePower, battle.EnemyBattlePower);
        Assert.Equal(("Ann", 3, 4), (DataProtection.Decrypt(battle.EnemyName), battle.EnemyCharacterId, battle.EnemyLevel));
    });

    [Fact]
    public void A_team_that_the_rules_have_made_fights_as_they_say() => TestClient.Run(_ =>
    {
        long species = StaticData.S.Creatures.AvailableToPlayer().First().DataId;
        GeneratedEnemyData[] made = [new() { DataRef = -1, Level = 9 }, new() { DataRef = species, Level = 3, Scale = 1.5f, IsLeader = true }];
        var fighter = Assert.Single(made.ToBattleTeam());
        Assert.Equal((species, 3, 1.5f, true), (fighter.DataRef, fighter.Level, fighter.ExtraScale, fighter.IsLeader));
    });

    private static CollectedCreatureInfo Collected(long species, int level) =>
        new() { DataRef = species, Level = level, Count = 1, CollectionState = CreatureCollectionState.Collected };
}
