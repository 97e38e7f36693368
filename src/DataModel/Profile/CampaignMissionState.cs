/*
 * Numbers the states from 1, so an unset state of 0 equals neither of them.
 */
namespace RuvAzor.Data;

public enum CampaignMissionState
{
    NotCompleted = 1,
    Completed = 2,
}
