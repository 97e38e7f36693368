/*
 * Turns a quest's parameters into a target, a progress and a sentence. The target is Count if that
 * is above 0, else Level if that is, else 0; GetProgress divides the counter by it and stops at 1,
 * so 7 of 5 gives 1 and a target of 0 gives 0. GetQuestLocalization collects one tag per known
 * parameter, adds the world and hands them to the text of the quest's type.
 */
using OrvikClient.Data;
using OrvikClient.Platform;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Tasks;

/// <summary>What the player reads of a quest.</summary>
public static class QuestItemInfoExtensions
{
    private static readonly LogCat Log = new("UI");

    /// <summary>How much there is to do; 0 when the quest doesn't say.</summary>
    public static int GetTarget(this QuestItemInfo quest) =>
        quest.TryGet(QuestParamsType.Count, out int count) && count > 0 ? count
        : quest.TryGet(QuestParamsType.Level, out int level) && level > 0 ? level
        : 0;

    /// <summary>From 0 to 1.</summary>
    public static float GetProgress(this QuestItemInfo quest) => quest.GetTarget() is > 0 and var target ? Math.Min(1, (float)quest.Counter / target) : 0;

    /// <summary>What to do, in a sentence.</summary>
    public static string GetQuestLocalization(this QuestItemInfo quest, MapLayerType mapWorldType)
    {
        // The rarity comes first: its word follows the amount.
        var tags = new List<TagReplacement>(4);
        bool isOpen = false;
        foreach (var parameter in quest.QuestParameters)
        {
            switch (parameter.Key)
            {
                // A rarity of 0 or less names no rarity: it adds no tag and picks the "All" text
                // instead. This case must stand before the two rarity cases, which take every
                // value.
                case QuestParamsType.CreatureRarity or QuestParamsType.ChestRarity when parameter.Value <= 0:
                    isOpen = true;
                    break;
                case QuestParamsType.CreatureRarity:
                    tags.Insert(0, LocTag.Rarity.To(GlobalSettings.S.LoadParameters((CreatureRarityType)parameter.Value)?.LocNameAdjective));
                    break;
                case QuestParamsType.ChestRarity:
                    tags.Insert(0, LocTag.Rarity.To(Localizer.Get(new LocKey($"ChestRarity/{(ChestRarityType)parameter.Value}Adjective"))));
                    break;
                case QuestParamsType.ResourceType:
                    // Falls back to the type's own name when the settings have no entry for the
                    // resource.
                    tags.Add(LocTag.ResName.To(GlobalSettings.S.LoadParameters(parameter.ResType ?? ResourceType.Empty)?.LocName ?? $"{parameter.ResType}"));
                    break;
                case QuestParamsType.Level:
                    tags.Add(LocTag.Level.To(parameter.Value));
                    break;
                case QuestParamsType.Count:
                    tags.Add(LocTag.Amount.To(parameter.Value));
                    break;
                default:
                    // An unknown parameter is left out, and the sentence is still built from the
                    // others.
                    Log.LogError($"Unknown QuestParamsType {parameter.Key}");
                    break;
            }
        }

        // Every layer but Ground is worded as StoneWorld, so only these two need a text.
        var world = mapWorldType == MapLayerType.Ground ? MapLayerType.Ground : MapLayerType.StoneWorld;
        tags.Add(LocTag.World.To(Localizer.Get(new LocKey($"Quests/MapWorld/{world}"))));
        // The suffix changes the key, so a quest type that can come without a rarity needs a
        // second text ending in "All".
        return Localizer.Get(new LocKey($"Quests/{quest.QuestType}{(isOpen ? "All" : "")}"), [.. tags]);
    }
}
