using RuvAzor.Host;

namespace RuvAzor.Rules;

// Taking things off a quad frees their points. Each returns how many there were.
public sealed partial class ServerProfileController
{
    private static int RemoveCreatures(MapQuad? quad, Predicate<MapCreatureInfo> predicate) =>
        RemoveItems(quad, quad?.Dynamic?.Creatures, predicate);

    private static int RemoveBosses(MapQuad? quad, Predicate<MapBossInfo> predicate) =>
        RemoveItems(quad, quad?.Dynamic?.Bosses, predicate);

    private static int RemoveMineShafts(MapQuad? quad, Predicate<MapMineShaftInfo> predicate) =>
        RemoveItems(quad, quad?.Dynamic?.MineShafts, predicate);

    private static int RemoveContractGivers(MapQuad? quad, Predicate<MapContractGiverInfo> predicate) =>
        RemoveItems(quad, quad?.Dynamic?.ContractGivers, predicate);

    private static int RemoveDuelists(MapQuad? quad, Predicate<MapDuelistInfo> predicate) =>
        RemoveItems(quad, quad?.Dynamic?.Duelists, predicate);

    private static int RemoveChests(MapQuad? quad, Predicate<MapChestInfo> predicate) =>
        RemoveItems(quad, quad?.Dynamic?.Chests, predicate);

    private static int RemoveClickableItems(MapQuad? quad, Predicate<MapClickableItemInfo> predicate) =>
        RemoveItems(quad, quad?.Dynamic?.ClickableItems, predicate);

    private static int RemoveItems<T>(MapQuad? quad, List<T>? items, Predicate<T> predicate)
        where T : MapItemInfo => items?.RemoveAll(x =>
        {
            if (!predicate(x))
                return false;
            quad!.Dynamic!.UsedPoints[x.PositionIndex] = false;
            return true;
        }) ?? 0;
}
