using LibCore.Serialization;

namespace RuvAzor.Data;

public class FullClientData : Record
{
    public SettingsData? Settings { get; set; }

    public SituationalOffersSettings? SituationalOffersSettings { get; set; }

    public PointsOfterestSettings? MapPointsOfInterestSettings { get; set; }

    public CreatureStarRatingPresetsSettings? CreatureStarRatingPresetsSettings { get; set; }

    public Dictionary<long, ChestData> Chests { get; set; } = [];

    public Dictionary<long, ClickableItemData> ClickableItems { get; set; } = [];

    public Dictionary<long, CreatureData> Creatures { get; set; } = [];

    public Dictionary<long, BossData> Bosses { get; set; } = [];

    public Dictionary<long, MineShaftData> MineShafts { get; set; } = [];

    public Dictionary<long, ContractGiverData> ContractGivers { get; set; } = [];

    public Dictionary<long, ContractTemplateData> ContractTemplates { get; set; } = [];

    public Dictionary<long, MapGroupData> MapGroups { get; set; } = [];

    public Dictionary<ResourceType, ConsumableItemData> ConsumableItems { get; set; } = [];

    public ShopItemSlotData[] ShopItemSlots { get; set; } = [];

    public Dictionary<long, ShopItemData> ShopItems { get; set; } = [];

    public Dictionary<long, CampaignData> Campaigns { get; set; } = [];

    public CampaignGroupData[] CampaignGroups { get; set; } = [];

    public CreatureLevelData[] CreatureLevels { get; set; } = [];

    public PlayerLevelData[] PlayerLevels { get; set; } = [];

    public DailyBonusItemData[] DailyBonuses { get; set; } = [];

    public QuestItemData[] Quests { get; set; } = [];

    public AdsGiftData[] AdsGifts { get; set; } = [];

    public AdsPrizeData[] AdsPrizes { get; set; } = [];

    public LongBonusData[] LongBonuses { get; set; } = [];

    public GladiatorArenaVictorySettings[] GladiatorArenaSettings { get; set; } = [];

    public DefaultGPSPositionVariant[] DefaultGPSPositionVariants { get; set; } = [];

    public GatheringEventData[] GatheringEvents { get; set; } = [];

    public Dictionary<ResourceType, ResourceData> Resources { get; set; } = [];

    public Dictionary<CreatureRarityType, CreatureRarityData> CreatureRarities { get; set; } = [];

    public Dictionary<MapLayerType, MapLayerData> MapLayers { get; set; } = [];

    public Dictionary<long, RewardPresetData> Rewards { get; set; } = [];

    public Dictionary<long, UpgradePricePresetData> UpgradePricePresets { get; set; } = [];

    public Dictionary<long, CharacterData> Characters { get; set; } = [];

    public Dictionary<long, PetData> Pets { get; set; } = [];

    public Dictionary<long, PetDigItemData> PetDigItems { get; set; } = [];

    public PetLevelData[] PetLevels { get; set; } = [];

    public Dictionary<long, PortalData> Portals { get; set; } = [];

    public Dictionary<UiUserEvent, UiUserEventData> UserEvents { get; set; } = [];

    public Dictionary<long, BattleArenaModifierPresetData> BattleArenaModifierPresets { get; set; } = [];

    public Dictionary<long, ChaosDungeonModeData> ChaosDungeonModes { get; set; } = [];

    protected override void Fields(FieldStream f)
    {
        Settings = f.Record(Settings);
        SituationalOffersSettings = f.Record(SituationalOffersSettings);
        MapPointsOfInterestSettings = f.Record(MapPointsOfInterestSettings);
        CreatureStarRatingPresetsSettings = f.Record(CreatureStarRatingPresetsSettings);
        Chests = f.Dictionary(Chests) ?? [];
        ClickableItems = f.Dictionary(ClickableItems) ?? [];
        Creatures = f.Dictionary(Creatures) ?? [];
        Bosses = f.Dictionary(Bosses) ?? [];
        MineShafts = f.Dictionary(MineShafts) ?? [];
        ContractGivers = f.Dictionary(ContractGivers) ?? [];
        ContractTemplates = f.Dictionary(ContractTemplates) ?? [];
        MapGroups = f.Dictionary(MapGroups) ?? [];
        ConsumableItems = f.Dictionary(ConsumableItems, CustomTypesSerialization.Write, CustomTypesSerialization.ReadResourceType) ?? [];
        ShopItemSlots = f.Array(ShopItemSlots) ?? [];
        ShopItems = f.AbstractDictionary(ShopItems, KeySerializer.KeyInt64, KeySerializer.KeyInt64) ?? [];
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
        Resources = f.Dictionary(Resources, CustomTypesSerialization.Write, CustomTypesSerialization.ReadResourceType) ?? [];
        CreatureRarities = f.Dictionary(CreatureRarities, FastSerializationExtensions.WriteEnum, FastSerializationExtensions.ReadEnum<CreatureRarityType>) ?? [];
        MapLayers = f.Dictionary(MapLayers, FastSerializationExtensions.WriteEnum, FastSerializationExtensions.ReadEnum<MapLayerType>) ?? [];
        Rewards = f.Dictionary(Rewards) ?? [];
        UpgradePricePresets = f.Dictionary(UpgradePricePresets) ?? [];
        Characters = f.Dictionary(Characters) ?? [];
        Pets = f.Dictionary(Pets) ?? [];
        PetDigItems = f.Dictionary(PetDigItems) ?? [];
        PetLevels = f.Array(PetLevels) ?? [];
        Portals = f.Dictionary(Portals) ?? [];
        UserEvents = f.Dictionary(UserEvents, CustomTypesSerialization.Write, CustomTypesSerialization.ReadUiUserEvent) ?? [];
        BattleArenaModifierPresets = f.Dictionary(BattleArenaModifierPresets) ?? [];
        ChaosDungeonModes = f.Dictionary(ChaosDungeonModes) ?? [];
    }
}
