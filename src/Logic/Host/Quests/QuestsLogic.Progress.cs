/*
 * Moves the player's active quests on when something happens in the game. Each event method picks
 * the active quests of its type, some only for the current map layer, and hands them to Count,
 * with a test of what the quest asks for where one is needed. Count raises the counters, completes
 * quests and returns the flag that tells the caller whether the quests have changed.
 */
using RuvAzor.Data;

namespace RuvAzor.Host;

// What the player does. Each tells whether a quest has moved on.
public sealed partial class QuestsLogic
{
    private static MapLayerType CurrentLayer => ServerMap.S.CurrentLayer;

    public ProfileUpdateFlags OnCreatureCatched(CreatureRarityType rarity) => Count(
        Profile.GetActive(CurrentLayer, QuestType.CatchXCreaturesOfYRarity), x => AsksFor(x, QuestParamsType.CreatureRarity, rarity));

    /// <summary>A species is new to the collection.</summary>
    public ProfileUpdateFlags OnCreatureCollected(CreatureRarityType rarity) => Count(
        Profile.GetActive(QuestType.TameXCreaturesOfYRarity), x => AsksFor(x, QuestParamsType.CreatureRarity, rarity));

    public ProfileUpdateFlags OnChestOpened(ChestRarityType rarity) => Count(
        Profile.GetActive(CurrentLayer, QuestType.OpenXChestsOfYRarity), x => AsksFor(x, QuestParamsType.ChestRarity, rarity));

    public ProfileUpdateFlags OnBattleWon() => Count(Profile.GetActive(QuestType.WinXBattles));

    public ProfileUpdateFlags OnDuelVictory() => Count(Profile.GetActive(CurrentLayer, QuestType.WinXDuels));

    public ProfileUpdateFlags OnItemUsedInCatching(ResourceType resType, int count) => Count(
        Profile.GetActive(CurrentLayer, QuestType.UseXItemsYNameInCatching), x => AsksFor(x, resType), count);

    public ProfileUpdateFlags OnItemUsedOnMap(ResourceType resType, int count) => Count(
        Profile.GetActive(CurrentLayer, QuestType.UseXItemsYNameOnMap), x => AsksFor(x, resType), count);

    /// <summary>Quests count whole metres, so the caller keeps what is left over.</summary>
    public ProfileUpdateFlags OnUserWalked(int metres) => Count(Profile.GetActive(QuestType.WalkXMeters), step: metres);

    /// <summary>
    /// A quest without the parameter takes any rarity; one that has it takes only its own.
    /// </summary>
    private static bool AsksFor<T>(QuestItemInfo quest, QuestParamsType parameter, T rarity)
        where T : struct, Enum => quest.IsNullValue(parameter) || quest.Get<T>(parameter).Equals(rarity);

    private static bool AsksFor(QuestItemInfo quest, ResourceType resType) =>
        quest.Get<ResourceType>(QuestParamsType.ResourceType) == resType;

    /// <summary>A quest that can't be counted, because a part of it is missing, makes room for another one.</summary>
    private static ProfileUpdateFlags Count(IEnumerable<QuestItemInfo> quests, Func<QuestItemInfo, bool>? isMeant = null, int step = 1)
    {
        var changes = ProfileUpdateFlags.None;
        // The loop runs over a copy because the catch block removes from Profile.Quests, which
        // could break a loop still reading it.
        foreach (var quest in quests.ToArray())
        {
            try
            {
                // Stands inside the try, so a quest whose test throws is removed as well. Without
                // a test every quest counts, and a skipped one sets no flag.
                if (isMeant?.Invoke(quest) == false)
                    continue;
                // Read before the counter is raised, so a failure here leaves Counter as it was.
                int target = quest.Get<int>(QuestParamsType.Count);
                quest.Counter += step;
                // The counter may pass the target: at 95 of 100 metres, a step of 10 gives 105 and
                // Completed.
                if (quest.Counter >= target)
                    quest.State = QuestState.Completed;
            }
            catch (Exception ex)
            {
                Log.LogError(ex);
                Profile.Quests.Remove(quest);
            }

            // Reached after a removal too, since that also changes the quests.
            changes = ProfileUpdateFlags.Quests;
        }

        return changes;
    }
}
