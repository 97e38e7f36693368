using System.Globalization;
using OrvikClient.Data;
using RuvAzor.Data;

namespace OrvikClient.Battle;

/// <summary>The end of a battle that may have changed the player's rating.</summary>
public abstract class RatedBattleWindow : BattleResultWindow
{
    private readonly SceneObject pRating;
    private readonly Text lbRatingValue;
    private readonly Image iconRating;

    /// <summary>What is counted in such a battle; none where nothing is.</summary>
    protected static ResourceType? RatedBy(BattleType type) => type switch
    {
        BattleType.Arena => ResourceType.Rating,
        BattleType.Duel or BattleType.EnemyAssault => ResourceType.DuelistPoints,
        _ => null,
    };

    /// <param name="args">Of the window.</param>
    /// <param name="format">Of the points.</param>
    /// <param name="skipsNothing">No points leave the line as it is.</param>
    /// <returns>False when nothing is counted.</returns>
    protected bool ShowRating(RatedArgs args, string format, bool skipsNothing)
    {
        var points = RatedBy(args.Battle.BattleType);
        pRating.SetActive(points != null);
        if (points is not { } type)
            return false;
        int amount = args.Rewards.GetAmount(type == ResourceType.Rating ? RewardType.Rating : RewardType.DuelistPoints);

        // Who has few points can't lose more.
        amount = Math.Max(amount, -args.OldRating ?? amount);
        if (amount == 0 && skipsNothing)
            return true;
        iconRating.Src = GlobalSettings.S.LoadParameters(type)?.defaultIcon ?? "";
        lbRatingValue.Value = string.Format(CultureInfo.InvariantCulture, format, amount);
        return true;
    }

    public abstract class RatedArgs : ResultArgs
    {
        /// <summary>What was counted before the battle; none when that isn't known.</summary>
        public int? OldRating { get; set; }

        public RewardList? Rewards { get; set; }
    }
}
