using RuvAzor.Data;
using RuvAzor.Host;

namespace LogicTests.Rules;

/// <summary>One quad of the map with what a test lays on it.</summary>
internal static class MapFinds
{
    private const int QuadId = 700;

    public static MapItemDesc Lay(MapChestInfo chest) => Lay(new MapQuadDynamicInfo { Chests = [chest] }, chest.Id);

    public static MapItemDesc Lay(MapClickableItemInfo item) => Lay(new MapQuadDynamicInfo { ClickableItems = [item] }, item.Id);

    public static MapItemDesc Lay(MapCreatureInfo creature) => Lay(new MapQuadDynamicInfo { Creatures = [creature] }, creature.Id);

    public static MapItemDesc Lay(MapPointOfInterestInfo place) => Lay(new MapQuadDynamicInfo { PointsOfInterest = [place] }, place.Id);

    public static MapItemDesc Lay(MapMineShaftInfo mineShaft) => Lay(new MapQuadDynamicInfo { MineShafts = [mineShaft] }, mineShaft.Id);

    /// <summary>With the group that it belongs to.</summary>
    public static MapItemDesc Lay(MapBossInfo boss, MapGroupInfo group) =>
        Lay(new MapQuadDynamicInfo { Bosses = [boss], Groups = [group] }, boss.Id);

    public static MapItemDesc Lay(MapDuelistInfo duelist, MapGroupInfo group) =>
        Lay(new MapQuadDynamicInfo { Duelists = [duelist], Groups = [group] }, duelist.Id);

    public static MapItemDesc Lay(MapContractGiverInfo giver, MapGroupInfo group) =>
        Lay(new MapQuadDynamicInfo { ContractGivers = [giver], Groups = [group] }, giver.Id);

    private static MapItemDesc Lay(MapQuadDynamicInfo content, int itemId)
    {
        content.Id = QuadId;
        short grid = StaticData.S.Settings.MapGeneration.GridCount;
        content.UsedPoints = new bool[grid * grid];
        var geometry = new MapQuadStaticInfo { Id = QuadId, GridSize = grid, Points = new Position2f[grid * grid] };
        ServerMap.S.AddQuads([new MapQuad { Static = geometry, Dynamic = content }]);
        return new MapItemDesc(QuadId, itemId);
    }
}
