/*
 * Gives code the loaded tables without tying it to FullClientData, which implements it and holds
 * further tables that aren't listed here. GameDataBindable.Resolve receives this view, so a record
 * can complete itself only from what is exposed here.
 */
namespace RuvAzor.Data;

/// <summary>The tables of the loaded static data.</summary>
public interface IGameData
{
    Dictionary<long, ChestData> Chests { get; }

    Dictionary<long, CreatureData> Creatures { get; }

    Dictionary<long, MapGroupData> MapGroups { get; }

    Dictionary<ResourceType, ConsumableItemData> ConsumableItems { get; }

    Dictionary<long, ShopItemData> ShopItems { get; }

    Dictionary<long, CampaignData> Campaigns { get; }

    /// <summary>
    /// RewardDataList.FindPreset looks up its number here, so the table must be filled before
    /// references are resolved.
    /// </summary>
    Dictionary<long, RewardPresetData> Rewards { get; }

    Dictionary<long, UpgradePricePresetData> UpgradePricePresets { get; }

    Dictionary<long, PortalData> Portals { get; }

    Dictionary<long, BattleArenaModifierPresetData> BattleArenaModifierPresets { get; }

    Dictionary<long, ChaosDungeonModeData> ChaosDungeonModes { get; }

    CreatureLevelData[] CreatureLevels { get; }

    DailyBonusItemData[] DailyBonuses { get; }

    /// <summary>
    /// Tables in arrays have no key; GameDataExtensions.Find searches them by DataId.
    /// </summary>
    QuestItemData[] Quests { get; }

    AdsGiftData[] AdsGifts { get; }

    AdsPrizeData[] AdsPrizes { get; }

    SettingsData Settings { get; }

    GatheringEventData[] GatheringEvents { get; }

    Dictionary<ResourceType, ResourceData> Resources { get; }

    PlayerLevelData[] PlayerLevels { get; }

    Dictionary<MapLayerType, MapLayerData> MapLayers { get; }

    Dictionary<UiUserEvent, UiUserEventData> UserEvents { get; }
}
