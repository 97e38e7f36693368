/*
 * Answers whether a long bonus is offered, cooling down, active or past its time, from its stored
 * state, its times in UTC ticks and the caller's clock. IsVisible and IsInCooldown share IsIn,
 * while IsBonusActive goes by the activation time and the bonus type. A null bonus gives false
 * throughout.
 */
namespace RuvAzor.Data;

/// <summary>Questions about the long bonus. Before the clock is set, at time 0, the answer is always no.</summary>
public static class LongBonusInfoExtention
{
    /// <summary>True when the current state's time is over.</summary>
    public static bool IsOutStateTime(this LongBonusInfo? info, long utcTicksNow) =>
        utcTicksNow > 0 && info?.EndStateTimeUTC < utcTicksNow;

    public static bool IsVisible(this LongBonusInfo? info, long utcTicksNow) =>
        info.IsIn(LongBonusState.Visible, utcTicksNow);

    public static bool IsInCooldown(this LongBonusInfo? info, long utcTicksNow) =>
        info.IsIn(LongBonusState.Cooldown, utcTicksNow);

    public static bool IsBonusActive(this LongBonusInfo? info, long utcTicksNow)
    {
        // A clock earlier than the activation also gives false, so the switch below sees a bonus
        // that has begun.
        if (info is not { LongBonusState: LongBonusState.ActivatedBonus, ActivationTimeUTC: > 0 }
            || utcTicksNow <= 0 || utcTicksNow < info.ActivationTimeUTC)
            return false;
        // The type decides what the counter means: a catching time bonus with 30 lasts 30 *
        // 10,000,000 ticks from activation, end included, while a double reward lasts until its
        // uses reach 0. EndStateTimeUTC plays no part here.
        return info.LongBonusType switch
        {
            LongBonusType.IncreasedCatchingTime =>
                utcTicksNow <= info.ActivationTimeUTC + info.ActivityCounter * TimeSpan.TicksPerSecond,
            LongBonusType.DoubleCatchingReward => info.ActivityCounter > 0,
            _ => false,
        };
    }

    /// <summary>
    /// The end belongs to the state: at EndStateTimeUTC itself this can be true, and IsOutStateTime
    /// turns true one tick later.
    /// </summary>
    private static bool IsIn(this LongBonusInfo? info, LongBonusState state, long utcTicksNow) =>
        utcTicksNow > 0 && info?.LongBonusState == state && utcTicksNow <= info.EndStateTimeUTC;
}
