using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Campaigns;

public static class CampaignInfoExtensions
{
    /// <summary>Until another adventure takes its place; 0 for one that stays, or when there is none.</summary>
    public static float GetSecondsLeft(this CampaignInfo? campaign) =>
        campaign is { NextCampaignRotationTimeUtc: not 0 and var end } ? (float)GameplayTime.SecondsUntil(end) : 0;
}
