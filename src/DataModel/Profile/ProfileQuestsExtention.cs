/*
 * Filters a player's quests by state, type and map world, and keeps the number still to be given
 * out per world. The filters are lazy: they run again at each enumeration and see the states of
 * that moment. Adding or removing quests while looping over a result throws, so make a list first.
 */
namespace RuvAzor.Data;

public static class ProfileQuestsExtention
{
    /// <summary>How many quests the world may still give out, or -1 when nothing is known about it.</summary>
    public static int GetAvailableQuestsAmount(this ProfileQuests q, MapLayerType mapWorldType) =>
        (int)mapWorldType < q.AvailableQuestsAmount.Length ? q.AvailableQuestsAmount[(int)mapWorldType] : -1;

    public static void SetAvailableQuestsAmount(this ProfileQuests q, MapLayerType mapWorldType, int amount)
    {
        // Resize puts a new, longer array into this local only, hence the assignment at the end.
        // Old values are kept and new places are 0: setting world 1 to 5 in an empty array of
        // three gives 0, 5, 0, and the other worlds then read 0 instead of -1.
        var amounts = q.AvailableQuestsAmount;
        if (amounts.Length < Enums.Count<MapLayerType>())
            Array.Resize(ref amounts, Enums.Count<MapLayerType>());
        // A world whose value lies beyond the array is ignored without an error.
        if ((int)mapWorldType < amounts.Length)
            amounts[(int)mapWorldType] = amount;
        q.AvailableQuestsAmount = amounts;
    }

    /// <summary>
    /// Leaves out only rewarded quests, so inactive ones are included.
    /// </summary>
    public static IEnumerable<QuestItemInfo> VisibleToPlayer(this ProfileQuests q) =>
        q.Quests.Where(x => x.State != QuestState.Rewarded);

    public static IEnumerable<QuestItemInfo> VisibleToPlayer(this ProfileQuests q, MapLayerType mapWorldType) =>
        q.VisibleToPlayer().Where(x => x.MapWorld == mapWorldType);

    public static IEnumerable<QuestItemInfo> Completed(this ProfileQuests q) =>
        q.Quests.Where(x => x.State == QuestState.Completed);

    public static IEnumerable<QuestItemInfo> Completed(this ProfileQuests q, MapLayerType mapWorldType) =>
        q.Completed().Where(x => x.MapWorld == mapWorldType);

    /// <summary>
    /// Without any types the result is empty, not all active quests.
    /// </summary>
    public static IEnumerable<QuestItemInfo> GetActive(this ProfileQuests q, params QuestType[] types) =>
        q.Quests.Where(x => x.State == QuestState.Active && types.Contains(x.QuestType));

    public static IEnumerable<QuestItemInfo> GetActive(
        this ProfileQuests q, MapLayerType mapLayerType, params QuestType[] types) =>
        q.GetActive(types).Where(x => x.MapWorld == mapLayerType);
}
