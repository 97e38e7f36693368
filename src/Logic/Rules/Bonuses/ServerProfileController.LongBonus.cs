/*
 * Moves the long bonus through its states: visible, activated if the player takes it, cooldown,
 * then visible again with a different type. UpdateLongBonusAsync drives the steps that depend on
 * time through AdvanceLongBonus, while TryActivateLongBonusAsync makes the one step that is the
 * player's choice. TryUseLongBonusForCatchingAsync uses up the activated bonus catch by catch. All
 * of them work on the one LongBonusInfo in ServerProfile.S.Items, whose EndStateTimeUTC holds the
 * deadline of the visible and cooldown states.
 */
using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

// Offered for a while, activated by the player, used up, and after a pause followed by the other kind.
public sealed partial class ServerProfileController
{
    /// <summary>
    /// None is left out so that MakeVisible can't draw it as an offer.
    /// </summary>
    private static readonly LongBonusType[] LongBonusTypes =
        [.. Enum.GetValues<LongBonusType>().Where(x => x != LongBonusType.None)];

    /// <summary>The long bonus stands still as long as the amulet bonus is in effect.</summary>
    private static bool CanUseLongBonus =>
        ServerProfile.S.Tutorial.IsTutorialCompleted
        && StaticData.S.Settings.LongBonusesSettings.AvailableToPlayer
        && !ServerProfile.S.Items.AmuletBonus.IsBonusActive();

    public async Task<UpdateLongBonusRes?> UpdateLongBonusAsync()
    {
        if (!CanUseLongBonus)
            return null;
        var changes = AdvanceLongBonus();
        if (changes == ProfileUpdateFlags.None)
            return null;

        await SaveAndSendProfileChangesAsync(changes);
        return new UpdateLongBonusRes { LongBonus = ServerProfile.S.Items.LongBonus };
    }

    public async Task<TryActivateLongBonusRes?> TryActivateLongBonusAsync()
    {
        if (!CanUseLongBonus)
            return null;
        long now = GameplayTime.UtcTicks;
        if (ServerProfile.S.Items.LongBonus is not { } bonus)
            return Refuse<TryActivateLongBonusRes>("Long bonus in null");
        if (bonus.IsInCooldown(now))
            return Refuse<TryActivateLongBonusRes>("Long bonus in cooldown");
        if (bonus.IsBonusActive(now))
            return Refuse<TryActivateLongBonusRes>($"Long bonus has been already started with type {bonus.LongBonusType}");

        // First throws when no entry has this type, so the table must cover each type that can be
        // offered.
        var data = StaticData.S.LongBonuses.First(x => x.LongBonusType == bonus.LongBonusType);
        // The unit of the counter depends on the type: seconds for IncreasedCatchingTime, a number
        // of catches for DoubleCatchingReward.
        bonus.ActivityCounter = bonus.LongBonusType switch
        {
            LongBonusType.IncreasedCatchingTime => data.ActivityTimeSec,
            LongBonusType.DoubleCatchingReward => data.ActivityAmount,
            _ => 0,
        };
        bonus.LongBonusState = LongBonusState.ActivatedBonus;
        // The deadline belonged to the offer and must not carry over into the activated state.
        bonus.EndStateTimeUTC = 0;
        bonus.ActivationTimeUTC = now;
        bonus.DataRef = data.DataId;
        await SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Items);
        return new TryActivateLongBonusRes { LongBonus = bonus };
    }

    private ProfileUpdateFlags AdvanceLongBonus()
    {
        var items = ServerProfile.S.Items;
        // A missing bonus, or one without a state, is replaced by a new object and offered at
        // once, without a cooldown first.
        if (items.LongBonus is null or { LongBonusState: LongBonusState.None })
            return MakeVisible(items.LongBonus = new LongBonusInfo());

        var bonus = items.LongBonus;
        long now = GameplayTime.UtcTicks;
        // An active bonus is left alone, and so is any state whose time isn't over; each call
        // makes one step at most.
        if (bonus.IsBonusActive(now) || !bonus.IsOutStateTime(now))
            return ProfileUpdateFlags.None;
        // An offer that ran out unused and a bonus that was used up both end in a cooldown, but of
        // different length.
        return bonus.LongBonusState switch
        {
            LongBonusState.Visible => StartCooldown(bonus, isLongBonusActivated: false),
            LongBonusState.Cooldown => MakeVisible(bonus),
            LongBonusState.ActivatedBonus => StartCooldown(bonus, isLongBonusActivated: true),
            _ => ProfileUpdateFlags.None,
        };
    }

    private ProfileUpdateFlags MakeVisible(LongBonusInfo bonus)
    {
        // The right side is evaluated before either field is assigned, so the filter sees the old
        // PrevLongBonusType. After a cooldown that followed DoubleCatchingReward, that type is
        // excluded, IncreasedCatchingTime can be drawn, and DoubleCatchingReward stays as the
        // previous type.
        bonus.LongBonusState = LongBonusState.Visible;
        (bonus.PrevLongBonusType, bonus.LongBonusType) =
            (bonus.LongBonusType, LongBonusTypes.Where(x => x != bonus.PrevLongBonusType).ToArray().RandomItem(rnd));
        bonus.EndStateTimeUTC = InSeconds(StaticData.S.Settings.LongBonusesSettings.VisibilityTimeSec.GetRandom(rnd));
        return ProfileUpdateFlags.Items;
    }

    private ProfileUpdateFlags StartCooldown(LongBonusInfo bonus, bool isLongBonusActivated)
    {
        var settings = StaticData.S.Settings.LongBonusesSettings;
        float seconds = settings.CooldownTimeSec.GetRandom(rnd);
        bonus.LongBonusState = LongBonusState.Cooldown;
        // Needed by MakeVisible, which excludes this type from the next draw.
        bonus.PrevLongBonusType = bonus.LongBonusType;
        // With 100 seconds drawn and a MultiplierOnUse of 2, an activated bonus rests for 200
        // seconds and an ignored offer for 100.
        bonus.EndStateTimeUTC = InSeconds(isLongBonusActivated ? settings.MultiplierOnUse * seconds : seconds);
        return ProfileUpdateFlags.Items;
    }

    private static long InSeconds(double seconds) => GameplayTime.UtcTicks + DataTime.Seconds(seconds).Ticks;

    /// <summary>Counts one doubled catching reward, if the bonus doubles them now. The caller announces the part.</summary>
    private static ProfileUpdateFlags TryUseLongBonusForCatchingAsync()
    {
        var bonus = ServerProfile.S.Items.LongBonus;
        // A missing bonus already fails the type comparison, so IsBonusActive is called only on an
        // existing one.
        if (ServerProfile.S.Tutorial.IsTutorialActive
            || !StaticData.S.Settings.LongBonusesSettings.AvailableToPlayer
            || bonus?.LongBonusType != LongBonusType.DoubleCatchingReward
            || !bonus.IsBonusActive(GameplayTime.UtcTicks))
        {
            return ProfileUpdateFlags.None;
        }

        bonus.ActivityCounter--;
        // Nothing is saved here; the flag keeps the lowered counter marked as unsaved until the
        // caller saves.
        ServerProfile.S.HasUnsavedChanges = true;
        return ProfileUpdateFlags.Items;
    }
}
