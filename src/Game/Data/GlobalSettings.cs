/*
 * Keeps the parameter assets of the game and makes resources and creature rarities findable by
 * their type. OnCreate walks the two arrays, gives each entry its array index as SortPriority and
 * files it in the dictionary for its type, and only then calls PrepareStart. The sort orders in
 * RewardExtensions rest on these priorities, so they hold only once OnCreate has run. The
 * parameter lists are created with the instance, each with a prefix of its own.
 */
using OrvikClient.Helpers;
using RuvAzor.Data;
using RuvAzor.Data.Shop;

namespace OrvikClient.Data;

/// <summary>The holder of all parameter assets: looks and rules of everything in the game data.</summary>
public sealed partial class GlobalSettings : Singleton<GlobalSettings>
{
    private static readonly LogCat Log = new("Core");

    private readonly Dictionary<long, CreatureParams> creatureParams = [];
    /// <summary>
    /// Filled from resourceSlots in OnCreate with one entry a type; 16 is only the starting
    /// capacity, not a limit.
    /// </summary>
    private readonly Dictionary<ResourceType, ResourceParameters> resourceParams = new(16);
    private readonly Dictionary<CreatureRarityType, CreatureRarityParameters> creatureRarityParams = new(4);

    /// <summary>One asset a resource; their order is the order of every list.</summary>
    private readonly ResourceParameters[] resourceSlots = [];

    private readonly CreatureRarityParameters[] creatureRarities = [];
    private readonly CatchParameters catchParameters;
    private readonly BattleParameters battleParameters;
    private readonly CreaturesMappingParameters arenaBattleParameters;
    private readonly CreaturesMappingParameters chaosDungeonBattleParameters;
    private readonly CreaturesMappingParameters gladiatorArenaBattleParameters;
    private readonly CreaturesMappingParameters duelsBattleParameters;
    private readonly MineShaftMappingParameters mineShaftsBattleParameters;

    public CatchParameters CatchParameters => catchParameters;

    public BattleParameters BattleParameters => battleParameters;

    public CreaturesMappingParameters ArenaBattleParameters => arenaBattleParameters;

    public CreaturesMappingParameters ChaosDungeonBattleParameters => chaosDungeonBattleParameters;

    public CreaturesMappingParameters GladiatorArenaBattleParameters => gladiatorArenaBattleParameters;

    public CreaturesMappingParameters DuelsBattleParameters => duelsBattleParameters;

    public MineShaftMappingParameters MineShaftsBattleParameters => mineShaftsBattleParameters;

    public ParametersList<CampaignParameters, CampaignData> Campaigns { get; } = new("Campaigns/");

    public ParametersList<ChestParameters, ChestData> Chests { get; } = new("Chests/");

    public ParametersList<ClickableItemParameters, ClickableItemData> ClickableItems { get; } = new("ClickableItems/");

    public ParametersList<GatheringEventParameters, GatheringEventData> Events { get; } = new("Events/");

    public ParametersList<ShopPackParameters, BonusPackData> ShopPacks { get; } = new("ShopPacks/");

    public ParametersList<MapLayerParameters, MapLayerData> MapLayers { get; } = new("MapLayers/");

    public ParametersList<AdsGiftParameters, AdsGiftData> AdsGifts { get; } = new("AdsGifts/");

    public ParametersList<PortalParameters, PortalData> Portals { get; } = new("Portals/");

    protected override void OnCreate()
    {
        base.OnCreate();
        Log.Log("GlobalSettings: initialize instance");
        // The index becomes the priority, so moving an entry in the array changes where that
        // resource appears in sorted rewards.
        for (int i = 0; i < resourceSlots.Length; i++)
        {
            var resource = resourceSlots[i];
            resource.SortPriority = i;
            // TryAdd keeps the first asset of a type and returns false for a later one, which is
            // logged without stopping the start. With types A, B, A the third asset still gets
            // priority 2, but a lookup of A finds the first, with 0.
            if (!resourceParams.TryAdd(resource.resType, resource))
                Log.LogError($"Resource already added to map {resource}");
        }

        // Same rule as for resources: position gives the priority, and the first asset of a rarity
        // wins.
        for (int i = 0; i < creatureRarities.Length; i++)
        {
            var rarity = creatureRarities[i];
            rarity.SortPriority = i;
            if (!creatureRarityParams.TryAdd(rarity.creatureRarity, rarity))
                Log.LogError($"Creature rarity already added to map {rarity}");
        }

        // Comes last, when both dictionaries and all priorities are set.
        PrepareStart();
    }
}
