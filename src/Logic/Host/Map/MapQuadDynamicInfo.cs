using LibCore.Serialization;

namespace RuvAzor.Host;

/// <summary>What stands on a quad.</summary>
public class MapQuadDynamicInfo : Record
{
    public int Id { get; set; }

    /// <summary>For each of the quad's points whether something stands on it.</summary>
    public bool[] UsedPoints { get; set; } = [];

    public List<MapChestInfo> Chests { get; set; } = [];

    public List<MapPointOfInterestInfo> PointsOfInterest { get; set; } = [];

    public List<MapCreatureInfo> Creatures { get; set; } = [];

    public List<MapBossInfo> Bosses { get; set; } = [];

    public List<MapMineShaftInfo> MineShafts { get; set; } = [];

    public List<MapContractGiverInfo> ContractGivers { get; set; } = [];

    public List<MapDuelistInfo> Duelists { get; set; } = [];

    public List<MapClickableItemInfo> ClickableItems { get; set; } = [];

    public List<MapGroupInfo> Groups { get; set; } = [];

    protected override void Fields(FieldStream f)
    {
        Id = f.Int32(Id);
        UsedPoints = f.Bools(UsedPoints) ?? [];
        Chests = f.List(Chests) ?? [];
        PointsOfInterest = f.List(PointsOfInterest) ?? [];
        Creatures = f.List(Creatures) ?? [];
        Bosses = f.List(Bosses) ?? [];
        MineShafts = f.List(MineShafts) ?? [];
        ContractGivers = f.List(ContractGivers) ?? [];
        Duelists = f.List(Duelists) ?? [];
        ClickableItems = f.List(ClickableItems) ?? [];
        Groups = f.List(Groups) ?? [];
    }
}
