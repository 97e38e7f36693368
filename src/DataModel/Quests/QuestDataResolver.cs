/*
 * Finds a quest's class from its short JSON name through QuestData.GetClassName: WalkXMeters gives
 * RuvAzor.Data.Quests.WalkXMetersData, so renaming a class changes the accepted name.
 */
namespace RuvAzor.Data;

public sealed class QuestDataResolver() : ShortNameResolver("Type", nameof(QuestData), "Data", QuestData.GetClassName);
