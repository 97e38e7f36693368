using RuvAzor.Data;
using RuvAzor.Data.Campaigns;
using RuvAzor.Data.Shop;
using static RuvAzor.Data.EntityLocType;

namespace RuvAzor.Host;

/// <summary>Writes the texts of the chosen language into the records, where rules and windows read them.</summary>
public sealed partial class StaticData
{
    private readonly Dictionary<PointOfInterestType, string> poiTypesLocNames = new(128);

    public string? GetPOITypeLocName(PointOfInterestType type) => poiTypesLocNames.GetValueOrDefault(type);

    private static void Localize<T>(LocCategory category, IEnumerable<T> records, Func<T, long> getId, Action<T, EntityLocEntry> write)
    {
        foreach (var record in records)
        {
            long id = getId(record);
            if (Localizer.Get(category, id) is { } texts)
                write(record, texts);
            else
                Log.LogError($"Localization not found for {category} #{id}");
        }
    }

    private static void LocalizeAbilityData(CreatureAbilityData? ability, EntityLocEntry texts, EntityLocType name, EntityLocType description)
    {
        if (ability == null)
            return;
        ability.LocName = texts.Get(name);
        ability.LocDescription = texts.Get(description);
    }

    private static void LocalizePetAbilityData(PetData pet, EntityLocEntry texts)
    {
        pet.AbilityLocName = texts.Get(BaseAbilityName);
        pet.AbilityLocDescription = texts.Get(BaseAbilityDesc);
    }

    private static void LocalizeModifiers(BattleArenaModifierPresetData preset, EntityLocEntry texts)
    {
        preset.LocName = texts.Get(Name);
        var (types, classes, elementals) =
            (preset.CreatureTypesArenaModifier, preset.CreatureClassificationsArenaModifier, preset.CreatureElementalsArenaModifier);
        if (types != null)
            types.LocDescription = NamesOf(types, LocCategory.CreatureTypes, types.CreatureTypes);
        if (classes != null)
            classes.LocDescription = NamesOf(classes, LocCategory.CreatureClassifications, classes.CreatureClassifications);
        if (elementals != null)
            elementals.LocDescription = NamesOf(elementals, LocCategory.CreatureElementals, elementals.CreatureElementals);

        string[] lines = [Line(types, types?.LocDescription), Line(classes, classes?.LocDescription), Line(elementals, elementals?.LocDescription)];
        preset.LocDescription = string.Join('\n', lines).Trim();

        string Line(IArenaModifierData? modifier, string? names) => modifier == null
            ? ""
            : texts.Get(modifier.IncludeOrExclude == IncludeOrExcludeType.Exclude ? DescExclude : DescInclude) + "\n" + names;
    }

    private static string NamesOf<T>(IArenaModifierData modifier, LocCategory category, T[] values)
        where T : struct, Enum
    {
        if (values.Length == 0)
            Log.LogError($"Data for {category} is empty {modifier}");
        return string.Join(", ", values.Select(x => Localizer.Get(category, x.ToString())?.Get(Name)));
    }

    private void LocalizeData()
    {
        // Chests come before the shop that sells them, creatures before the missions that name their leaders.
        Localize(LocCategory.Chests, Chests.Values, x => x.DataId, (x, texts) =>
        {
            x.LocName = texts.Get(Name);
            x.LocDescription = texts.Get(Desc);
        });
        Localize(LocCategory.Characters, Characters.Values, x => x.DataId, (x, texts) =>
        {
            x.LocName = texts.Get(Name);
            x.LocAbilityDesc = texts.Get(AdditionalAbilityDesc);
        });
        Localize(LocCategory.Portals, Portals.Values, x => x.DataId, (x, texts) =>
        {
            x.LocName = texts.Get(Name);
            x.LocDescription = texts.Get(Desc);
            x.LocAddDescription = texts.Get(AdditionalDesc);
        });
        Localize(LocCategory.ModifierPresets, BattleArenaModifierPresets.Values, x => x.DataId, LocalizeModifiers);
        LocalizeShopItems();
        Localize(LocCategory.Creatures, Creatures.Values, x => x.DataId, (x, texts) =>
        {
            x.LocName = texts.Get(Name);
            x.LocDescription = texts.Get(Desc);
            LocalizeAbilityData(x.BasicAbility, texts, BaseAbilityName, BaseAbilityDesc);
            LocalizeAbilityData(x.AdditionalAbility, texts, AdditionalAbilityName, AdditionalAbilityDesc);
            LocalizeAbilityData(x.UltimateAbility, texts, UltimateAbilityName, UltimateAbilityDesc);
        });
        Localize(LocCategory.Pets, Pets.Values, x => x.DataId, (x, texts) =>
        {
            x.LocPetName = texts.Get(Name);
            x.LocPetDescription = texts.Get(Desc);
            x.LocWhereFindDesc = texts.Get(WhereFindDesc);
            LocalizePetAbilityData(x, texts);
        });
        Localize(LocCategory.Bosses, Bosses.Values, x => x.DataId, (x, texts) =>
        {
            x.LocName = texts.Get(Name);
            x.LocDescription = texts.Get(Desc);
        });
        Localize(LocCategory.GatheringEvents, GatheringEvents, x => x.DataId, (x, texts) =>
        {
            x.LocName = texts.Get(Name);
            x.LocDescriptionSlot1Short = texts.Get(Slot1Desc);
            x.LocDescriptionSlot2Short = texts.Get(Slot2Desc);
            x.LocDescriptionFull = texts.Get(FullDesc);
            x.LocBattle = texts.Get(BattleDesc);
        });
        LocalizeCampaigns();
        foreach (var (layer, data) in MapLayers)
            data.LocName = Localizer.Get(new LocKey("Main", "MapLayer", layer));
        Localize(LocCategory.PointsOfInterest, MapPointsOfInterest.Values, x => x.DataId, (x, texts) =>
        {
            x.LocName = texts.Get(Name);
            x.LocDescription = texts.Get(Desc);
            x.LocAddDescription = texts.Get(AdditionalDesc);
            x.LocInteraction = texts.Get(InteractionDesc);
        });
        LocalizePOITypes();
        Localize(LocCategory.Contracts, ContractTemplates.Values, x => x.DataId, (x, texts) =>
        {
            x.LocDescription = texts.Get(Desc);
            x.LocAdditionalDescription = texts.Get(AdditionalDesc);
        });
        Localize(LocCategory.MineShafts, MineShafts.Values, x => x.DataId, (x, texts) => x.LocName = texts.Get(Name));
    }

    /// <summary>A chest for sale is called what it is called everywhere.</summary>
    private void LocalizeShopItems()
    {
        if (ShopItems.Values.OfType<BonusPackData>().Any())
            throw new NotSupportedException("Bonus packs have their texts with them and come with the remote game data");

        var items = ShopItems.Values.OfType<SingleItemData>().ToLookup(x => x.Item.Type == RewardType.Chest);
        foreach (var item in items[true])
        {
            if (Chests.TryGetValue(item.Item.DataRef, out var chest))
                (item.LocName, item.LocDescription) = (chest.LocName, chest.LocDescription);
            else
                Log.LogError($"Chest not found for {LocCategory.ShopItems} #{item.DataId}");
        }

        Localize(LocCategory.ShopItems, items[false], x => x.DataId, (x, texts) =>
        {
            x.LocName = texts.Get(Name);
            x.LocDescription = texts.Get(Desc);
        });
    }

    private void LocalizeCampaigns()
    {
        foreach (var campaign in Campaigns.Values)
        {
            if (Localizer.Get(LocCategory.Campaigns, campaign.LocalizationDataRef) is { } texts)
            {
                campaign.LocName = texts.Get(Name);
                campaign.LocDescription = texts.Get(Desc);
                campaign.LocAdditionalDescription = texts.Get(AdditionalDesc);
            }
            else
            {
                Log.LogError($"Localization not found for {LocCategory.Campaigns} campaign #{campaign.LocalizationDataRef}");
            }

            foreach (var mission in campaign.Missions)
                LocalizeMission(campaign, mission);
        }
    }

    private void LocalizeMission(CampaignData campaign, CampaignMissionData mission)
    {
        if (Localizer.Get(LocCategory.Campaigns, mission.LocalizationDataRef) is not { } texts)
        {
            Log.LogError($"Localization not found for {LocCategory.Campaigns} campaign mission #{mission.LocalizationDataRef}");
            return;
        }

        mission.LocName = texts.Get(Name);
        mission.LocDescription = texts.Get(Desc);
        if (mission is not BattleMissionData battle || (Array.Find(battle.EnemyTeam, x => x.IsLeader) ?? battle.EnemyTeam.FirstOrDefault()) is not { } leader)
            return;
        if (Creatures.TryGetValue(leader.DataRef, out var creature))
            battle.LocEnemyName = creature.LocName;
        else
            Log.LogError($"Can't get lead creature by id {leader.DataRef} (campaign id={campaign.DataId}, missing id={mission.DataId})");
    }

    private void LocalizePOITypes()
    {
        poiTypesLocNames.Clear();
        foreach (var type in Enums.Values<PointOfInterestType>().Where(x => x != PointOfInterestType.ANY_UNUSED_TYPE))
        {
            if (Localizer.Get(LocCategory.POITypes, type.ToString()) is { } texts)
                poiTypesLocNames.Add(type, texts.Get(Name));
            else
                Log.LogError($"Localization not found for {LocCategory.POITypes} #{type}");
        }
    }
}
