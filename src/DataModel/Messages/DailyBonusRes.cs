/*
 * Describes a granted daily bonus and the next index; unlike its neighbours it is no IGameEvent.
 */
namespace RuvAzor.Data;

public class DailyBonusRes
{
    public long DataRef { get; set; }

    public RewardList Reward { get; set; } = new();

    public long LastDailyBonusUTC { get; set; }

    public int NextDailyBonusIndex { get; set; }
}
