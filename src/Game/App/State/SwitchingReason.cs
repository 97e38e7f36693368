namespace OrvikClient.App;

/// <summary>Why the game returns to the map.</summary>
public enum SwitchingReason
{
    None = 1,
    WonCatching = 2,
    LoseCatching = 3,
    WonCampaignCatching = 4,
    LoseCampaignCatching = 5,
    WonBattle = 6,
    LostBattle = 7,
    WonCampaignBattle = 8,
    LostCampaignBattle = 9,
    WonExorcismCatching = 10,
    LoseExorcismCatching = 11,
}
