/*
 * Turns a species with wanted levels, a collected creature or an enemy made by the rules into a
 * BattleCreatureDesc. Each way ends in the overload that takes both the collected creature and its
 * species, where ability levels and battle power are worked out. GenerateAbility limits the wanted
 * levels and stores no entry for a first level, so levels have to be read through GetAbilityLevel,
 * which fills the gaps.
 */
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <summary>Makes creatures ready for a battle.</summary>
public static class BattleCreatureExtensions
{
    /// <summary>Asks for an ability as strong as the creature.</summary>
    public const int AtCreatureLevel = -99;

    public static BattleCreatureDesc ToBattleDesc(
        this CreatureData data, int level, int stars, int basicAbilityLevel, int additionalAbilityLevel, int ultimateAbilityLevel)
    {
        var abilities = new List<CreatureAbilityInfo>(3);
        GenerateAbility(abilities, CreatureAbilityType.Basic, data, level, basicAbilityLevel);
        GenerateAbility(abilities, CreatureAbilityType.Additional, data, level, additionalAbilityLevel);
        GenerateAbility(abilities, CreatureAbilityType.Ultimate, data, level, ultimateAbilityLevel);
        var creature = new CollectedCreatureInfo { DataRef = data.DataId, Level = level, Stars = stars, Abilities = [.. abilities] };
        return creature.ToBattleDesc(data);
    }

    /// <summary>
    /// The species must be in the static data; only ToBattleTeam leaves out unknown ones.
    /// </summary>
    public static BattleCreatureDesc ToBattleDesc(this CollectedCreatureInfo creatureInfo) =>
        creatureInfo.ToBattleDesc(StaticData.S.Creatures[creatureInfo.DataRef]);

    public static BattleCreatureDesc ToBattleDesc(this CollectedCreatureInfo creatureInfo, CreatureData data)
    {
        // The order matters, because the lookup on BattleCreatureDesc expects type t at index
        // (int)t - 1.
        int[] abilityLevel = Enums.Values<CreatureAbilityType>().SelectToArray(x => GetAbilityLevel(data, creatureInfo, x));
        return new BattleCreatureDesc
        {
            DataRef = data.DataId,
            Level = creatureInfo.Level,
            Stars = creatureInfo.Stars,
            AbilityLevel = abilityLevel,
            CurrentBattlePower = data.GetBattlePower(creatureInfo.Level, creatureInfo.Stars, abilityLevel),
        };
    }

    /// <summary>The fighters of a team that the rules have made; species that the game has no more are left out.</summary>
    public static BattleCreatureDesc[] ToBattleTeam(this IEnumerable<GeneratedEnemyData> team) =>
    [
        .. from enemy in team
           let data = StaticData.S.Creatures.GetValueOrDefault(enemy.DataRef)
           where data != null
           select enemy.ToBattleDesc(data),
    ];

    /// <summary>Adds the ability at the wanted level, as far as species and creature allow; a first level needs no entry.</summary>
    public static void GenerateAbility(
        List<CreatureAbilityInfo> abilities, CreatureAbilityType t, CreatureData data, int level, int abilityLevel)
    {
        // AtCreatureLevel is itself below 1, so it has to be let through expressly.
        if ((abilityLevel <= 1 && abilityLevel != AtCreatureLevel) || data.GetAbility(t) is not { } ability)
            return;
        // The sum comes before the ??, so without prices it is null and the length of Damage
        // counts. Four prices lead to level 5.
        int highest = ability.UpgradePrices?.ItemsList.Length + 1 ?? data.Damage.Length;
        // With base level 3 and highest level 5, a creature of level 2 gets 3, one of level 4 gets
        // 4, and one of level 9 gets 5.
        int reached = level < ability.BaseLevel ? ability.BaseLevel : Math.Min(level, highest);
        abilities.Add(new CreatureAbilityInfo(t, abilityLevel == AtCreatureLevel ? reached : Math.Min(reached, abilityLevel)));
    }

    /// <summary>
    /// A missing entry still counts as the base level; a species without this ability gives 1.
    /// </summary>
    public static int GetAbilityLevel(CreatureData data, CollectedCreatureInfo creatureInfo, CreatureAbilityType t) =>
        data.GetAbility(t) is { } ability ? Math.Max(ability.BaseLevel, creatureInfo.GetAbilityLevel(t)) : 1;

    public static int GetAbilityLevel(this BattleCreatureDesc desc, CreatureAbilityType t) =>
        desc.AbilityLevel.IsValidIndex((int)t - 1) ? desc.AbilityLevel[(int)t - 1] : 1;

    private static BattleCreatureDesc ToBattleDesc(this GeneratedEnemyData enemy, CreatureData data)
    {
        // The basic ability is wanted at the enemy's own level, so GenerateAbility cuts it down
        // where the ability ends earlier: level 8 with a highest level of 5 gives 5.
        var creature = data.ToBattleDesc(enemy.Level, enemy.Stars, enemy.Level, enemy.AdditionalAbilityLevel, enemy.UltimateAbilityLevel);
        (creature.ExtraScale, creature.IsLeader) = (enemy.Scale, enemy.IsLeader);
        return creature;
    }
}
