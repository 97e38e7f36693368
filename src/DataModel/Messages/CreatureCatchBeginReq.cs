/*
 * Asks to begin catching a creature; the map item, campaign and mission are optional, as a catch
 * may come from either source.
 */
namespace RuvAzor.Data;

public class CreatureCatchBeginReq : IServerResponse
{
    public long DataRef { get; set; }

    public CatchType CatchType { get; set; }

    public MapItemDesc? MapInstance { get; set; }

    public CampaignTypes? CampaignType { get; set; }

    public MissionDesc? Mission { get; set; }
}
