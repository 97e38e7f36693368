/*
 * Tells what the number in a quest parameter stands for, such as a count or a rarity.
 */
namespace RuvAzor.Data;

[EditorEnum]
public enum QuestParamsType
{
    CreatureRarity = 1,
    ChestRarity = 2,
    ResourceType = 3,
    Level = 4,
    Count = 5,
}
