/*
 * Tells which limit of LongBonusData counts: ActivityTimeSec for IncreasedCatchingTime,
 * ActivityAmount for DoubleCatchingReward.
 */
namespace RuvAzor.Data;

public enum LongBonusType
{
    None = 0,
    IncreasedCatchingTime = 1,
    DoubleCatchingReward = 2,
}
