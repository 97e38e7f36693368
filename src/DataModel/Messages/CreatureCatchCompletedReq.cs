namespace RuvAzor.Data;

public class CreatureCatchCompletedReq : IServerResponse
{
    public CampaignTypes CampaignType { get; set; }

    public MissionDesc? Mission { get; set; }

    public MapCreatureMode MapMode { get; set; }

    public CatchType CatchType { get; set; }

    /// <summary>The species whose rewards are due.</summary>
    public long DataRefToReward { get; set; }

    /// <summary>The species that joins the collection.</summary>
    public long DataRefToAdd { get; set; }

    public ResourceInfo[] ResourcesSpent { get; set; } = [];

    public bool IsCatched { get; set; }

    public bool IsPOICapture { get; set; }
}
