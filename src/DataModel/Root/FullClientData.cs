/*
 * Gathers the settings and tables into one record that is read and written as a whole. Other code
 * sees part of it through IGameData, while ICalculatedValuesHolder receives the full class. Fields
 * fixes the order of the stream and replaces missing parts with empty ones. Reading alone doesn't
 * complete the data: records that derive from GameDataBindable, such as reward lists that name a
 * preset, still wait for GameDataBindable.ResolveAll, which looks them up in these tables.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>All static game data: the settings, and every table that the game reads and never changes.</summary>
public class FullClientData : Record, IGameData
{
    /// <summary>
    /// Starts with default settings, so code that runs before a load finds an object here and not
    /// null.
    /// </summary>
    public SettingsData Settings { get; set; } = new();

    public SituationalOffersSettings SituationalOffersSettings { get; set; } = new();

    public PointsOfterestSettings MapPointsOfInterestSettings { get; set; } = new();

    public CreatureStarRatingPresetsSettings CreatureStarRatingPresetsSettings { get; set; } = new();

    public Dictionary<long, ChestData> Chests { get; set; } = [];

    public Dictionary<long, ClickableItemData> ClickableItems { get; set; } = [];

    public Dictionary<long, CreatureData> Creatures { get; set; } = [];

    public Dictionary<long, BossData> Bosses { get; set; } = [];

    public Dictionary<long, MineShaftData> MineShafts { get; set; } = [];

    public Dictionary<long, ContractGiverData> ContractGivers { get; set; } = [];

    public Dictionary<long, ContractTemplateData> ContractTemplates { get; set; } = [];

    public Dictionary<long, MapGroupData> MapGroups { get; set; } = [];

    /// <summary>
    /// Keyed by resource type and not by a numeric id, like Resources below.
    /// </summary>
    public Dictionary<ResourceType, ConsumableItemData> ConsumableItems { get; set; } = [];

    public ShopItemSlotData[] ShopItemSlots { get; set; } = [];

    public Dictionary<long, ShopItemData> ShopItems { get; set; } = [];

    public Dictionary<long, CampaignData> Campaigns { get; set; } = [];

    public CampaignGroupData[] CampaignGroups { get; set; } = [];

    public CreatureLevelData[] CreatureLevels { get; set; } = [];

    public PlayerLevelData[] PlayerLevels { get; set; } = [];

    public DailyBonusItemData[] DailyBonuses { get; set; } = [];

    /// <summary>
    /// An array keeps the order of the quests; a single one is found by its DataId with
    /// GameDataExtensions.Find, which returns null for an unknown id.
    /// </summary>
    public QuestItemData[] Quests { get; set; } = [];

    public AdsGiftData[] AdsGifts { get; set; } = [];

    public AdsPrizeData[] AdsPrizes { get; set; } = [];

    public LongBonusData[] LongBonuses { get; set; } = [];

    public GladiatorArenaVictorySettings[] GladiatorArenaSettings { get; set; } = [];

    public DefaultGPSPositionVariant[] DefaultGPSPositionVariants { get; set; } = [];

    public GatheringEventData[] GatheringEvents { get; set; } = [];

    /// <summary>
    /// The key is the same value as the record's own primary key, ResourceData.Type.
    /// </summary>
    public Dictionary<ResourceType, ResourceData> Resources { get; set; } = [];

    /// <summary>
    /// Not part of IGameData, so a record can't reach it from Resolve, only from CalculateValues.
    /// </summary>
    public Dictionary<CreatureRarityType, CreatureRarityData> CreatureRarities { get; set; } = [];

    public Dictionary<MapLayerType, MapLayerData> MapLayers { get; set; } = [];

    /// <summary>
    /// The presets that reward lists refer to by number. A number without an entry here makes
    /// resolving throw.
    /// </summary>
    public Dictionary<long, RewardPresetData> Rewards { get; set; } = [];

    public Dictionary<long, UpgradePricePresetData> UpgradePricePresets { get; set; } = [];

    public Dictionary<long, CharacterData> Characters { get; set; } = [];

    public Dictionary<long, PetDigItemData> PetDigItems { get; set; } = [];

    public Dictionary<long, PetData> Pets { get; set; } = [];

    public PetLevelData[] PetLevels { get; set; } = [];

    public Dictionary<long, PortalData> Portals { get; set; } = [];

    public Dictionary<UiUserEvent, UiUserEventData> UserEvents { get; set; } = [];

    public Dictionary<long, BattleArenaModifierPresetData> BattleArenaModifierPresets { get; set; } = [];

    public Dictionary<long, ChaosDungeonModeData> ChaosDungeonModes { get; set; } = [];

    /// <summary>
    /// The calls pass no field names, so their order is the format: a new table must take the same
    /// place for the reader and the writer, and moving a line makes older data unreadable.
    /// </summary>
    protected override void Fields(FieldStream f)
    {
        // A settings record that is missing from the stream becomes a default one, so the property
        // isn't null after a load.
        Settings = f.Record(Settings) ?? new();
        SituationalOffersSettings = f.Record(SituationalOffersSettings) ?? new();
        MapPointsOfInterestSettings = f.Record(MapPointsOfInterestSettings) ?? new();
        CreatureStarRatingPresetsSettings = f.Record(CreatureStarRatingPresetsSettings) ?? new();
        // A missing table becomes an empty one, which lets callers look up and loop without a null
        // check.
        Chests = f.Dictionary(Chests) ?? [];
        ClickableItems = f.Dictionary(ClickableItems) ?? [];
        Creatures = f.Dictionary(Creatures) ?? [];
        Bosses = f.Dictionary(Bosses) ?? [];
        MineShafts = f.Dictionary(MineShafts) ?? [];
        ContractGivers = f.Dictionary(ContractGivers) ?? [];
        ContractTemplates = f.Dictionary(ContractTemplates) ?? [];
        MapGroups = f.Dictionary(MapGroups) ?? [];
        ConsumableItems = f.Dictionary(ConsumableItems) ?? [];
        ShopItemSlots = f.Array(ShopItemSlots) ?? [];
        // The one table that goes through AbstractDictionary; swapping it for Dictionary would
        // change how its records are handled.
        ShopItems = f.AbstractDictionary(ShopItems) ?? [];
        Campaigns = f.Dictionary(Campaigns) ?? [];
        CampaignGroups = f.Array(CampaignGroups) ?? [];
        CreatureLevels = f.Array(CreatureLevels) ?? [];
        PlayerLevels = f.Array(PlayerLevels) ?? [];
        DailyBonuses = f.Array(DailyBonuses) ?? [];
        Quests = f.Array(Quests) ?? [];
        AdsGifts = f.Array(AdsGifts) ?? [];
        AdsPrizes = f.Array(AdsPrizes) ?? [];
        LongBonuses = f.Array(LongBonuses) ?? [];
        GladiatorArenaSettings = f.Array(GladiatorArenaSettings) ?? [];
        DefaultGPSPositionVariants = f.Array(DefaultGPSPositionVariants) ?? [];
        GatheringEvents = f.Array(GatheringEvents) ?? [];
        Resources = f.Dictionary(Resources) ?? [];
        CreatureRarities = f.Dictionary(CreatureRarities) ?? [];
        MapLayers = f.Dictionary(MapLayers) ?? [];
        // Comes after tables such as Quests, whose rewards may name a preset. Those references
        // can't be looked up while they are being read, which is why they are queued and resolved
        // after the whole record.
        Rewards = f.Dictionary(Rewards) ?? [];
        UpgradePricePresets = f.Dictionary(UpgradePricePresets) ?? [];
        Characters = f.Dictionary(Characters) ?? [];
        // Pets precede PetDigItems here, although the properties are declared the other way round;
        // this order is the one that counts.
        Pets = f.Dictionary(Pets) ?? [];
        PetDigItems = f.Dictionary(PetDigItems) ?? [];
        PetLevels = f.Array(PetLevels) ?? [];
        Portals = f.Dictionary(Portals) ?? [];
        UserEvents = f.Dictionary(UserEvents) ?? [];
        BattleArenaModifierPresets = f.Dictionary(BattleArenaModifierPresets) ?? [];
        ChaosDungeonModes = f.Dictionary(ChaosDungeonModes) ?? [];
    }
}
