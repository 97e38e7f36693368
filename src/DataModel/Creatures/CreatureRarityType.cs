/*
 * Numbers four rarities from 1, so a default 0 matches none.
 */
namespace RuvAzor.Data;

[EditorEnum]
public enum CreatureRarityType
{
    Common = 1,
    Rare = 2,
    Epic = 3,
    Legendary = 4,
}
