/*
 * Checks that the tables of each species are as long as the highest creature level demands. Find
 * runs Problems for each creature and ties the returned texts to its record, so Problems deals in
 * plain messages. The expected lengths come from the settings: raising MaxCreatureLevel makes
 * every species with shorter tables fail until they are extended.
 */
using ContentTool.GameData;
using RuvAzor.Data;

namespace ContentTool.Checks.Rules;

/// <summary>A species needs its stats for every level, three abilities with effects, and prices for every step of them.</summary>
public sealed class CreaturesAreComplete : IContentCheck
{
    public IEnumerable<Fault> Find(AuthoredContent content) =>
        content.Data.Creatures.Values.SelectMany(creature => Problems(content.Data, creature).Select(x => new Fault(creature, x)));

    private static IEnumerable<string> Problems(FullClientData data, CreatureData creature)
    {
        int levels = data.Settings.MaxCreatureLevel;
        // Power is left out, so no table of its own is asked for.
        foreach (var stats in Enum.GetValues<CreatureStatsType>().Where(x => x != CreatureStatsType.Power))
        {
            if (creature.GetStats(stats).Length != levels)
                yield return $"{stats} has {creature.GetStats(stats).Length} values for {levels} levels";
        }

        if (creature.NumUpgrades != levels)
            yield return $"NumUpgrades must be the highest level, {levels}";
        if (creature.EnergyCapacity < 1)
            yield return "has no EnergyCapacity";
        // The star test needs the preset found here, so an unknown preset brings one fault and no
        // search for stars.
        if (!data.CreatureStarRatingPresetsSettings.PresetsMap.TryGetValue(creature.StarRatingPresetId, out var preset))
            yield return $"star preset {creature.StarRatingPresetId} does not exist";
        else if (Enumerable.Range(1, data.Settings.MaxCreatureStars).Any(x => preset.GetStarRatingSettings(x) == null))
            yield return $"star preset {preset.DataId} misses a star";
        // A missing reward list and an empty one are the same fault.
        if (creature.RewardsForCrawl is null or { IsEmpty: true } || creature.RewardsForExchange is null or { IsEmpty: true })
            yield return "gives nothing when caught or exchanged";
        if (new[] { creature.ViewPrefabName, creature.TargetPrefabName, creature.CatchingPrefabName, creature.BattlePrefabName }.Any(x => x.Length == 0))
            yield return "names not all of its four looks";

        foreach (var type in Enum.GetValues<CreatureAbilityType>())
        {
            // The branches exclude each other, so an ability shows its first problem only. With 10
            // levels, a Basic ability needs no prices, the others need 9, since level 1 is not
            // bought; a missing price list fails too. Effect values may then number 0, 1 or 10,
            // but not 5.
            if (creature.GetAbility(type) is not { Effects.Length: > 0 } ability)
                yield return $"{type} ability has no effects";
            else if (type != CreatureAbilityType.Basic && ability.UpgradePrices?.ItemsList.Length != levels - 1)
                yield return $"{type} ability needs prices for {levels - 1} steps";
            else if (ability.Effects.OfType<UpgradableEffectData>().Any(x => IsIncomplete(x.EffectValues, levels) || IsIncomplete(x.EffectTime, levels)))
                yield return $"{type} ability has values for some levels only";
        }
    }

    /// <summary>One value serves all levels.</summary>
    private static bool IsIncomplete(float[] values, int levels) => values.Length > 1 && values.Length != levels;
}
