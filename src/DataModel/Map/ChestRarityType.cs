/*
 * Ranks chests from 1 upwards, so an unset rarity of 0 matches no member.
 */
namespace RuvAzor.Data;

[EditorEnum]
public enum ChestRarityType
{
    Common = 1,
    Rare = 2,
    Epic = 3,
    Legendary = 4,
}
