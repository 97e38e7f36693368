/*
 * Describes a walking quest, whose only parameter is the count drawn by QuestData.
 */
using LibCore.Serialization;

namespace RuvAzor.Data.Quests;

[BinSerializable("26cca52a-b992-40fa-8ef0-1352d8b2f653")]
public class WalkXMetersData : QuestData
{
    public override QuestType QuestType => QuestType.WalkXMeters;
}
