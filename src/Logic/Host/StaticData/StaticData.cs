using LibCore.Running;
using RuvAzor.Data;
using RuvAzor.Data.Shop;

namespace RuvAzor.Host;

/// <summary>The loaded static game data: one property a table, and what is looked up often. Only texts change while the game runs.</summary>
public sealed partial class StaticData : IGameData
{
    private static readonly PerGame<StaticData?> Instance = new(() => null);

    private static readonly LogCat Log = new("Server");

    private static readonly PerGame<bool> MoneyAccepted = new(() => false);

    private FullClientData? data;
    private List<long>? charactersIdsList;

    private StaticData()
    {
        remoteGameData = ReadCache();
        WithholdPaid(remoteGameData.BonusPacks);
        Localizer.OnLanguageChanged += FollowLanguage;
    }

    public static StaticData S => Instance.Value!;

    /// <summary>Things may be sold for real money. Where they may not, whatever has such a price is out of the players' reach.</summary>
    public static bool IsMoneyAccepted
    {
        get => MoneyAccepted.Value;
        set => MoneyAccepted.Value = value;
    }

    public bool IsLoaded { get; private set; }

    public FullClientData Data => data ?? throw new InvalidOperationException("The game data is not loaded");

    public Dictionary<long, ChestData> Chests => Data.Chests;

    public Dictionary<long, ClickableItemData> ClickableItems => Data.ClickableItems;

    public Dictionary<long, CreatureData> Creatures => Data.Creatures;

    public Dictionary<long, BossData> Bosses => Data.Bosses;

    public Dictionary<long, MineShaftData> MineShafts => Data.MineShafts;

    public Dictionary<long, ContractGiverData> ContactGivers => Data.ContractGivers;

    public Dictionary<long, ContractTemplateData> ContractTemplates => Data.ContractTemplates;

    public Dictionary<long, MapGroupData> MapGroups => Data.MapGroups;

    public Dictionary<ResourceType, ConsumableItemData> ConsumableItems => Data.ConsumableItems;

    public ShopItemSlotData[] ShopItemSlots => Data.ShopItemSlots;

    public Dictionary<long, ShopItemData> ShopItems => Data.ShopItems;

    public Dictionary<long, CampaignData> Campaigns => Data.Campaigns;

    public Dictionary<long, RewardPresetData> Rewards => Data.Rewards;

    public Dictionary<long, UpgradePricePresetData> UpgradePricePresets => Data.UpgradePricePresets;

    public CampaignGroupData[] CampaignGroups => Data.CampaignGroups;

    public CreatureLevelData[] CreatureLevels => Data.CreatureLevels;

    public PlayerLevelData[] PlayerLevels => Data.PlayerLevels;

    public DailyBonusItemData[] DailyBonuses => Data.DailyBonuses;

    public QuestItemData[] Quests => Data.Quests;

    public AdsGiftData[] AdsGifts => Data.AdsGifts;

    public AdsPrizeData[] AdsPrizes => Data.AdsPrizes;

    public LongBonusData[] LongBonuses => Data.LongBonuses;

    public GladiatorArenaVictorySettings[] GladiatorArenaSettings => Data.GladiatorArenaSettings;

    public SettingsData Settings => Data.Settings;

    public SituationalOffersSettings SituationalOffersSettings => Data.SituationalOffersSettings;

    public GatheringEventData[] GatheringEvents => Data.GatheringEvents;

    public Dictionary<ResourceType, ResourceData> Resources => Data.Resources;

    public Dictionary<CreatureRarityType, CreatureRarityData> CreatureRarities => Data.CreatureRarities;

    public Dictionary<MapLayerType, MapLayerData> MapLayers => Data.MapLayers;

    public Dictionary<PointOfInterestType, MapPointOfInterestData> MapPointsOfInterest =>
        Data.MapPointsOfInterestSettings.Data.MapPointsOfInterest;

    public CreatureStarRatingPresetsSettings CreatureStarRatingPresetsSettings => Data.CreatureStarRatingPresetsSettings;

    public Dictionary<long, CharacterData> Characters => Data.Characters;

    public Dictionary<long, PetData> Pets => Data.Pets;

    public Dictionary<long, PetDigItemData> PetDigItems => Data.PetDigItems;

    public PetLevelData[] PetLevels => Data.PetLevels;

    public Dictionary<long, PortalData> Portals => Data.Portals;

    public Dictionary<long, BattleArenaModifierPresetData> BattleArenaModifierPresets => Data.BattleArenaModifierPresets;

    public Dictionary<long, ChaosDungeonModeData> ChaosDungeonModes => Data.ChaosDungeonModes;

    public Dictionary<UiUserEvent, UiUserEventData> UserEvents => Data.UserEvents;

    /// <summary>The characters in play, in the table's order.</summary>
    public List<long> CharactersIds =>
        charactersIdsList ??= [.. Characters.Where(x => x.Value.AvailableToPlayer).Select(x => x.Key)];

    public static void Create()
    {
        DebugEx.Assert(S == null);
        Instance.Value = new StaticData();
    }

    public static void Destroy()
    {
        if (S != null)
            Localizer.OnLanguageChanged -= S.FollowLanguage;
        Instance.Value = null;
    }

    internal void Set(GameDataFile file)
    {
        data = file.Data;
        foreach (var record in file.Incomplete)
            record.Resolve(this);
        WithholdPaid(data.ShopItems.Values);
        LocalizeData();
        IsLoaded = true;
    }

    private static void WithholdPaid(IEnumerable<ShopItemData>? items)
    {
        foreach (var item in items ?? [])
            item.AvailableToPlayer &= IsMoneyAccepted || item.Price?.Type != PriceType.Real;
    }

    private void FollowLanguage()
    {
        if (IsLoaded)
            LocalizeData();
    }
}
