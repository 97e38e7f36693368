using System.Reflection;
using ContentTool.GameData;
using RuvAzor.Data;
using RuvAzor.Data.Shop;

namespace ContentTool.Checks.Rules;

/// <summary>Whatever the game looks up by key has its text: the interface, every record that is shown, every value that is named.</summary>
public sealed class TextsExist : IContentCheck
{
    public IEnumerable<Fault> Find(AuthoredContent content) =>
    [
        .. from key in InterfaceKeys()
           where !content.Texts.Contains(null, key)
           select new Fault(content.Texts, $"'{key}' has no text"),
        .. from effect in content.FindAll<AbilityEffectData>()
           where effect.Item.EffectText.Length > 0 && !content.Texts.Contains(null, effect.Item.EffectText)
           select new Fault(effect.Record, $"'{effect.Item.EffectText}' has no text"),
        .. from value in NamedValues()
           from attribute in value.Attributes
           where !content.Texts.Contains(value.Entity, attribute)
           select new Fault(content.Texts, $"'{value.Entity}' has no {attribute}"),
        .. from shown in Records(content.Data)
           from attribute in shown.Attributes
           where !content.Texts.Contains(shown.Entity, attribute)
           select new Fault(shown.Record, $"has no text {attribute} under '{shown.Entity}'"),
    ];

    private static IEnumerable<string> InterfaceKeys() =>
    [
        .. typeof(LocKeys).GetFields(BindingFlags.Public | BindingFlags.Static).Select(x => x.GetValue(null)).OfType<LocKey>()
            .Concat(LocKeys.mapMovement).Select(x => x.key!),
        .. Enum.GetNames<MapLayerType>().Select(x => $"Main/MapLayer/{x}"),
        .. Enum.GetNames<ChestRarityType>().Select(x => $"ChestRarity/{x}Adjective"),
        .. Enum.GetNames<QuestType>().Select(x => $"Quests/{x}"),
        .. Enum.GetNames<CharacterElementsType>().Where(x => x != nameof(CharacterElementsType.None)).Select(x => $"Character/MagicSchool/{x}"),
        .. from bonus in Enum.GetNames<LongBonusType>()
           where bonus != nameof(LongBonusType.None)
           from ending in new[] { "", "Info", "Text" }
           select $"LongBonus/{bonus}{ending}",
    ];

    private static IEnumerable<(string Entity, string[] Attributes)> NamedValues() =>
    [
        .. Values<CreatureRarityType>(LocCategory.CreatureRarities, "Name", "Adjective", "NameShort"),
        .. Values<CreatureType>(LocCategory.CreatureTypes, "Name"),
        .. Values<CreatureClassificationType>(LocCategory.CreatureClassifications, "Name"),
        .. Values<CreatureElementalType>(LocCategory.CreatureElementals, "Name"),
        .. Values<PointOfInterestType>(LocCategory.POITypes, "Name")
            .Where(x => x.Entity != EntityLocEntry.MakeKey(LocCategory.POITypes, nameof(PointOfInterestType.ANY_UNUSED_TYPE))),
    ];

    private static IEnumerable<(string Entity, string[] Attributes)> Values<T>(LocCategory category, params string[] attributes)
        where T : struct, Enum => Enum.GetNames<T>().Select(x => (EntityLocEntry.MakeKey(category, x), attributes));

    private static IEnumerable<(object Record, string Entity, string[] Attributes)> Records(FullClientData data) =>
    [
        .. data.Chests.Select(x => Shown(x.Value, LocCategory.Chests, x.Key, "Name", "Desc")),
        .. data.Characters.Select(x => Shown(x.Value, LocCategory.Characters, x.Key, "Name", "AdditionalAbilityDesc")),
        .. data.Portals.Select(x => Shown(x.Value, LocCategory.Portals, x.Key, "Name", "Desc", "AdditionalDesc")),
        .. data.BattleArenaModifierPresets.Select(x => Shown(x.Value, LocCategory.ModifierPresets, x.Key, "Name", "DescInclude", "DescExclude")),
        .. data.ShopItems.Where(x => x.Value is SingleItemData { Item.Type: var type } && type != RewardType.Chest)
            .Select(x => Shown(x.Value, LocCategory.ShopItems, x.Key, "Name", "Desc")),
        .. data.Creatures.Select(x => Shown(
            x.Value,
            LocCategory.Creatures,
            x.Key,
            ["Name", "Desc", .. from ability in new[] { "Base", "Additional", "Ultimate" } from part in new[] { "Name", "Desc" } select $"{ability}Ability{part}"])),
        .. data.Pets.Select(x => Shown(x.Value, LocCategory.Pets, x.Key, "Name", "Desc", "WhereFindDesc", "BaseAbilityName", "BaseAbilityDesc")),
        .. data.Bosses.Select(x => Shown(x.Value, LocCategory.Bosses, x.Key, "Name", "Desc")),
        .. data.GatheringEvents.Select(x => Shown(
            x, LocCategory.GatheringEvents, x.DataId, "Name", "Slot1Desc", "Slot2Desc", "FullDesc", "BattleDesc")),
        .. data.Campaigns.Values.Select(x => Shown(x, LocCategory.Campaigns, x.LocalizationDataRef, "Name", "Desc", "AdditionalDesc")),
        .. from campaign in data.Campaigns.Values
           from mission in campaign.Missions
           select Shown(campaign, LocCategory.Campaigns, mission.LocalizationDataRef, "Name", "Desc"),
        .. data.MapPointsOfInterestSettings.Data.PointsOfInterest.Select(x => Shown(
            x, LocCategory.PointsOfInterest, x.DataId, "Name", "Desc", "AdditionalDesc", "InteractionDesc")),
        .. data.ContractTemplates.Select(x => Shown(x.Value, LocCategory.Contracts, x.Key, "Desc", "AdditionalDesc")),
        .. data.MineShafts.Select(x => Shown(x.Value, LocCategory.MineShafts, x.Key, "Name")),
        .. data.Resources.Select(x => ((object)x.Value, EntityLocEntry.MakeKey(LocCategory.Resources, $"{x.Key}"), new[] { "Name", "Desc", "Hint" })),
    ];

    private static (object Record, string Entity, string[] Attributes) Shown(object record, LocCategory category, long id, params string[] attributes) =>
        (record, EntityLocEntry.MakeKey(category, id), attributes);
}
