using OrvikClient.Data;
using RuvAzor.Data;

namespace OrvikClient.Catching;

/// <summary>What a catch is started with. It is only read then; another try begins with the same one.</summary>
public sealed class CatchDesc
{
    public CatchType cType { get; set; }

    /// <summary>How a creature behaves that is caught in the usual way.</summary>
    public AIBehaviourType AIBehaviour { get; set; }

    public CampaignTypes? CampaignType { get; set; }

    public MissionDesc? Mission { get; set; }

    /// <summary>The creature on the map, or the real place that holds it.</summary>
    public MapItemDesc? MapCreature { get; set; }

    public PointOfInterestLogicalType? POILogicalType { get; set; }

    public int? ExplicitArenaId { get; set; }

    /// <summary>The species. Always there when the catch begins.</summary>
    public CreatureParams? Parameters { get; set; }

    /// <summary>Metres from the player to the creature on the map: from further away there is less time.</summary>
    public float Distance { get; set; }

    public float AdditionalSeconds { get; set; }

    /// <summary>Another try after a lost one.</summary>
    public bool IsReplay { get; set; }

    public bool ShowInterstitial { get; set; }
}
