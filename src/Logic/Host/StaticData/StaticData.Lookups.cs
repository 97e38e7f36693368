using RuvAzor.Data;
using RuvAzor.Utils;

namespace RuvAzor.Host;

public sealed partial class StaticData
{
    /// <summary>Levels outside the table give its first or last entry.</summary>
    public PlayerLevelData? GetLevel(int playerLevel)
    {
        var level = PlayerLevels.ElementAtOrDefault(Math.Clamp(playerLevel - 1, 0, Math.Max(0, PlayerLevels.Length - 1)));
        if (level == null)
            Log.LogError($"Player level data wasn't found for player level {playerLevel}");
        return level;
    }

    public MapPointOfInterestData? GetPOIData(PointOfInterestType type, bool allowUnusedTypeProcessing) =>
        GetPOIData(type, out _, allowUnusedTypeProcessing);

    /// <summary>Kinds of places without a record of their own may share the one for all unused kinds.</summary>
    public MapPointOfInterestData? GetPOIData(PointOfInterestType type, out bool isUnusedType, bool allowUnusedTypeProcessing)
    {
        isUnusedType = false;
        if (MapPointsOfInterest.TryGetValue(type, out var own))
            return own;
        if (!allowUnusedTypeProcessing || !MapPointsOfInterest.TryGetValue(PointOfInterestType.ANY_UNUSED_TYPE, out var shared))
            return null;
        isUnusedType = true;
        return shared;
    }

    public IEnumerable<ResourceData> GetResourcesByLogicalType(ResourceLogicalType type) => Resources.Values.Where(x => x.LogicalType == type);

    public PetEggItemData? GetPetEggItemData(long eggId) => FindEgg(x => x.DataId == eggId)?.Get<PetEggItemData>();

    public ResourceType? GetEggResourceType(long eggId) => FindEgg(x => x.DataId == eggId)?.Resource;

    public PetEggItemData? GetEggDataByPetId(long petId) => GetConsumableItemDataByPetid(petId)?.Get<PetEggItemData>();

    public ConsumableItemData? GetConsumableItemDataByPetid(long petId) => FindEgg(x => x.PetId == petId);

    public PetData? GetPetData(long petId) => Pets.Values.FirstOrDefault(x => x.DataId == petId);

    /// <summary>Where the map may open when the device gives no position: places for the language, else for English.</summary>
    public List<DefaultGPSPositionVariant>? GetDefaultGPSPositionVariants(LocLanguage language) =>
        Data.DefaultGPSPositionVariants
            .GroupBy(x => x.Language)
            .Where(x => x.Key == language || x.Key == LocLanguage.EN)
            .MaxBy(x => x.Key == language)?
            .ToList();

    /// <summary>The species in play that may enter a battle under this modifier; all of them without one.</summary>
    public IEnumerable<CreatureData> FilteredCreaturesByArenaModifier(BattleArenaModifierPresetData? preset)
    {
        var creatures = Creatures.AvailableToPlayer();
        if (preset == null)
            return creatures;
        var types = preset.CreatureTypesArenaModifier;
        var classes = preset.CreatureClassificationsArenaModifier;
        var elementals = preset.CreatureElementalsArenaModifier;
        return creatures.Where(
            x => Passes(types, types?.CreatureTypes, [x.CreatureType])
                && Passes(classes, classes?.CreatureClassifications, x.CreatureClassifications)
                && Passes(elementals, elementals?.CreatureElementals, x.CreatureElementals));
    }

    private static bool Passes<T>(IArenaModifierData? modifier, T[]? list, T[] own) =>
        modifier == null || list == null || list.Intersect(own).Any() == (modifier.IncludeOrExclude == IncludeOrExcludeType.Include);

    private ConsumableItemData? FindEgg(Func<PetEggItemData, bool> condition) =>
        ConsumableItems.Values.FirstOrDefault(
            x => x.Type == ConsumableItemType.PetEgg && x.Get<PetEggItemData>() is { } egg && condition(egg));
}
