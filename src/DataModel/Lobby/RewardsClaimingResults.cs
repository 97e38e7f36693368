/*
 * Lists the outcomes of a claim, where the default value 0 means success.
 */
namespace RuvAzor.Data;

public enum RewardsClaimingResults
{
    Success = 0,
    PlayerNotFound = 1,
    TryAgainLater = 2,
}
