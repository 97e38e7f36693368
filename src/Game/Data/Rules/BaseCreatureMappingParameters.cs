using Newtonsoft.Json;
using OrvikClient.Helpers;
using RuvAzor.Data;

namespace OrvikClient.Data;

/// <summary>Which species may stand against a creature of the player in a generated battle.</summary>
public abstract class BaseCreatureMappingParameters : IAsset
{
    private const long Nobody = -1;

    /// <summary>Percent of opponents that may have stars.</summary>
    public float starsUsageProbability { get; set; } = 100;

    public CreatureRarityTypesMapping[] creatureRarityTypesMapping { get; set; } = [];

    public CreatureTypesMapping[] creatureTypesMapping { get; set; } = [];

    /// <summary>Never opponents.</summary>
    public int[] creatureIdExceptions { get; set; } = [];

    /// <summary>By the type's value minus 1; empty until <see cref="PrepareMappingData"/>.</summary>
    [JsonIgnore]
    public DynamicCreatureMappingData[] mappedCreaturesByType { get; private set; } = [];

    /// <summary>Sorts the species of the game data under the types and rarities they may stand against.</summary>
    public void PrepareMappingData(IEnumerable<CreatureData> creatures)
    {
        mappedCreaturesByType = [.. Enum.GetValues<CreatureType>().Select(_ => new DynamicCreatureMappingData())];
        var sourceTypes = creatureTypesMapping.SelectMany(x => x.TargetCreatureTypes, (x, target) => (target, source: x.SourceCreatureType))
            .ToLookup(x => x.target, x => x.source);
        var sourceRarities = creatureRarityTypesMapping.SelectMany(x => x.TargetCreatureRarities, (x, target) =>
            (target, source: x.SourceCreatureRarirty))
            .ToLookup(x => x.target, x => x.source);
        foreach (var creature in creatures.Where(x => !creatureIdExceptions.Any(id => id == x.DataId)))
        {
            foreach (var type in sourceTypes[creature.CreatureType])
            {
                foreach (var rarity in sourceRarities[creature.Rarity])
                    Variants(type, rarity).Add(creature.DataId);
            }
        }
    }

    /// <summary>An opponent for a species of the player, or -1.</summary>
    /// <param name="exceptionIdsList">Species that stand there already.</param>
    /// <param name="pool">Who may fight at all; the player's species is one of them.</param>
    public long GetRandomSuitableCreatureId(
        Random rnd, long sourceCreatureDataRef, IReadOnlyCollection<long> exceptionIdsList, IEnumerable<CreatureData> pool)
    {
        if (mappedCreaturesByType.Length == 0)
            return Nobody;
        var allowed = pool.ToDictionary(x => x.DataId);
        if (!allowed.TryGetValue(sourceCreatureDataRef, out var source))
        {
            DebugEx.DefaultLog.LogError($"Creature with Id {sourceCreatureDataRef} wasn't found in the same array");
            return Nobody;
        }

        long[] left = [.. Variants(source.CreatureType, source.Rarity).Where(x => allowed.ContainsKey(x) && !exceptionIdsList.Contains(x))];
        return left.Length == 0 ? Nobody : left[rnd.Next(left.Length)];
    }

    public bool CanUseStars() => RandomExtensions.RandomPercent() <= starsUsageProbability;

    private List<long> Variants(CreatureType type, CreatureRarityType rarity) =>
        mappedCreaturesByType[(int)type - 1].CreatureIdVariantsDataByRarityType[(int)rarity - 1].CreatureIdVariantsList;
}
