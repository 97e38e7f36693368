using RuvAzor.Host;

namespace RuvAzor.Rules;

// Taking things off a quad frees their points. Each returns how many there were; a quad that isn't there has none.
public sealed partial class ServerProfileController
{
    private static int RemoveCreatures(MapQuad? quad, Predicate<MapCreatureInfo> predicate) => RemoveItems(quad, x => x.Creatures, predicate);

    private static int RemoveBosses(MapQuad? quad, Predicate<MapBossInfo> predicate) => RemoveItems(quad, x => x.Bosses, predicate);

    private static int RemoveMineShafts(MapQuad? quad, Predicate<MapMineShaftInfo> predicate) => RemoveItems(quad, x => x.MineShafts, predicate);

    private static int RemoveContractGivers(MapQuad? quad, Predicate<MapContractGiverInfo> predicate) =>
        RemoveItems(quad, x => x.ContractGivers, predicate);

    private static int RemoveDuelists(MapQuad? quad, Predicate<MapDuelistInfo> predicate) => RemoveItems(quad, x => x.Duelists, predicate);

    private static int RemoveChests(MapQuad? quad, Predicate<MapChestInfo> predicate) => RemoveItems(quad, x => x.Chests, predicate);

    private static int RemoveClickableItems(MapQuad? quad, Predicate<MapClickableItemInfo> predicate) =>
        RemoveItems(quad, x => x.ClickableItems, predicate);

    private static int RemoveItems<T>(MapQuad? quad, Func<MapQuadDynamicInfo, List<T>> items, Predicate<T> predicate)
        where T : MapItemInfo
    {
        if (quad == null)
            return 0;
        return items(quad.Dynamic).RemoveAll(x =>
        {
            if (!predicate(x))
                return false;
            quad.Dynamic.UsedPoints[x.PositionIndex] = false;
            return true;
        });
    }
}
