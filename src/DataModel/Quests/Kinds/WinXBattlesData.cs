/*
 * Describes a quest to win battles; QuestData supplies its count and its stored field.
 */
using LibCore.Serialization;

namespace RuvAzor.Data.Quests;

[BinSerializable("ffdff0f7-d24d-4ed1-accd-6d7bc8bd1b26")]
public class WinXBattlesData : QuestData
{
    public override QuestType QuestType => QuestType.WinXBattles;
}
