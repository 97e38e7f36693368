/*
 * Numbers the quest kinds; each concrete QuestData class returns its own value, and the short JSON
 * names follow the class names instead.
 */
namespace RuvAzor.Data;

[EditorEnum]
public enum QuestType
{
    CatchXCreaturesOfYRarity = 1,
    OpenXChestsOfYRarity = 2,
    TameXCreaturesOfYRarity = 3,
    WinXBattles = 4,
    UseXItemsYNameOnMap = 5,
    UseXItemsYNameInCatching = 6,
    WalkXMeters = 7,
    WinXDuels = 8,
}
