namespace RuvAzor.Data;

/// <summary>The end of a battle; its kind decides which fields are set.</summary>
public class BattleCompletedReq : IServerResponse
{
    public CampaignTypes? CampaignType { get; set; }

    public MissionDesc? Mission { get; set; }

    /// <summary>The boss met on the map.</summary>
    public long? BossBattleDataId { get; set; }

    public PointOfInterestType? POIType { get; set; }

    /// <summary>The boss called by an amulet.</summary>
    public long? BossDataId { get; set; }

    public MapItemDesc? MapItem { get; set; }

    public int RatingDelta { get; set; }

    public int DuelistPointsDelta { get; set; }

    public bool IsWin { get; set; }

    public BattleType BattleType { get; set; }

    /// <summary>The player's creatures that fell in a battle won.</summary>
    public List<long>? GladiatorArenaKilledCreaturesList { get; set; } = [];
}
