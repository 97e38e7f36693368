/*
 * Describes a quest to win duels; QuestData supplies its count and its stored field.
 */
using LibCore.Serialization;

namespace RuvAzor.Data.Quests;

[BinSerializable("067b3543-3e70-4eed-8dcb-292214c6cbe6")]
public class WinXDuelsData : QuestData
{
    public override QuestType QuestType => QuestType.WinXDuels;
}
