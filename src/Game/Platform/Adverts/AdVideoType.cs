/*
 * Kinds of video: AdsManager refuses NotRewarded for AdMob and checks the player's profile for
 * ServerLimited.
 */
namespace OrvikClient.Platform;

public enum AdVideoType
{
    RewardedLimited = 0,
    RewardedUnlimited = 1,
    NotRewarded = 2,
    ServerLimited = 3,
}
