namespace OrvikClient.Campaigns;

/// <summary>How far the player is with a place of an adventure's map.</summary>
public enum CampaignItemState
{
    Done = 1,

    /// <summary>Still ahead.</summary>
    Active = 2,

    /// <summary>It can be played now.</summary>
    Current = 3,
}
