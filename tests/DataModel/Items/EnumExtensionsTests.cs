using RuvAzor.Data;

namespace DataModelTests.Items;

public class EnumExtensionsTests
{
    [Theory]
    [InlineData(MagicElementsType.Fire, 5, MagicElementsType.Air)]
    [InlineData(MagicElementsType.Air, -1, MagicElementsType.Fire)]
    [InlineData(MagicElementsType.Water, 0, MagicElementsType.Water)]
    [InlineData(MagicElementsType.Water, 1, MagicElementsType.Fire)]
    [InlineData(MagicElementsType.None, 0, MagicElementsType.Fire)]
    [InlineData(MagicElementsType.None, 1, MagicElementsType.Air)]
    public void Elements_follow_one_another_in_a_circle(MagicElementsType element, int direction, MagicElementsType next) =>
        Assert.Equal(next, element.GetMagic(direction));

    [Theory]
    [InlineData(BattleType.Duel, BattleTeamType.Arena, BattleArenaModeType.Arena)]
    [InlineData(BattleType.GladiatorArena, BattleTeamType.Arena, BattleArenaModeType.GladiatorArena)]
    [InlineData(BattleType.ChaosDungeon, BattleTeamType.ChaosDungeon, BattleArenaModeType.ChaosDungeon)]
    [InlineData((BattleType)0, BattleTeamType.Unknown, BattleArenaModeType.Arena)]
    [InlineData((BattleType)12, BattleTeamType.Unknown, BattleArenaModeType.Arena)]
    public void A_battle_has_its_team_and_its_arena(BattleType battle, BattleTeamType team, BattleArenaModeType arena) =>
        Assert.Equal((team, arena), (battle.ToBattleTeamType(), battle.ToBattleArenaModeType()));

    [Fact]
    public void A_throw_hurts_by_its_element() => TestGame.Run(game =>
    {
        var pet = new PetData { AirDamage = 1, WaterDamage = 2, FireDamage = 3 };
        var character = new CharacterData { AirDamage = 4, WaterDamage = 5, FireDamage = 6 };
        int[] byElement = [0, 5, 7, 9];
        Assert.Equal(byElement, Enum.GetValues<MagicElementsType>().Select(x => pet.GetElementsDamage(x) + character.GetElementsDamage(x)));
        Assert.Empty(game.Log.Errors);
        Assert.Equal(0, pet.GetElementsDamage((MagicElementsType)7));
        game.Log.ExpectError("Unknown MagicElementsType 7");
    });

    [Fact]
    public void Only_some_effects_help()
    {
        int[] good = [1, 2, 3, 4, 5, 6, 21, 22];
        Assert.Equal(good, Enum.GetValues<EffectType>().Where(x => x.IsGoodEffect()).Cast<int>());
    }
}
