using RuvAzor.Data;

namespace ContentTool.GameData;

/// <summary>Authored data as those see it who only need its tables.</summary>
internal sealed class GameTables(FullClientData data) : IGameData
{
    public Dictionary<long, ChestData> Chests => data.Chests;

    public Dictionary<long, CreatureData> Creatures => data.Creatures;

    public Dictionary<long, MapGroupData> MapGroups => data.MapGroups;

    public Dictionary<ResourceType, ConsumableItemData> ConsumableItems => data.ConsumableItems;

    public Dictionary<long, ShopItemData> ShopItems => data.ShopItems;

    public Dictionary<long, CampaignData> Campaigns => data.Campaigns;

    public Dictionary<long, RewardPresetData> Rewards => data.Rewards;

    public Dictionary<long, UpgradePricePresetData> UpgradePricePresets => data.UpgradePricePresets;

    public Dictionary<long, PortalData> Portals => data.Portals;

    public Dictionary<long, BattleArenaModifierPresetData> BattleArenaModifierPresets => data.BattleArenaModifierPresets;

    public Dictionary<long, ChaosDungeonModeData> ChaosDungeonModes => data.ChaosDungeonModes;

    public CreatureLevelData[] CreatureLevels => data.CreatureLevels;

    public DailyBonusItemData[] DailyBonuses => data.DailyBonuses;

    public QuestItemData[] Quests => data.Quests;

    public AdsGiftData[] AdsGifts => data.AdsGifts;

    public AdsPrizeData[] AdsPrizes => data.AdsPrizes;

    public SettingsData Settings => data.Settings;

    public GatheringEventData[] GatheringEvents => data.GatheringEvents;

    public Dictionary<ResourceType, ResourceData> Resources => data.Resources;

    public PlayerLevelData[] PlayerLevels => data.PlayerLevels;

    public Dictionary<MapLayerType, MapLayerData> MapLayers => data.MapLayers;

    public Dictionary<UiUserEvent, UiUserEventData> UserEvents => data.UserEvents;
}
