using OrvikClient.Battle;

namespace BattleBed;

/// <summary>
/// A player's hand in battle. A little after an ultimate ability is ready it strikes with it; how well it chooses depends on how often it
/// thinks first.
/// </summary>
/// <param name="thoughtful">The share of decisions that it thinks about, 0 to 1.</param>
public sealed class BattleHand(Random luck, double thoughtful)
{
    private const float QuickestSeconds = 0.6f;
    private const float SlowestSeconds = 2.5f;

    /// <summary>From the tap on the panel to the strike.</summary>
    private const float AimSeconds = 1;

    /// <summary>When each ready creature's turn comes, and whether the player thinks about it.</summary>
    private readonly Dictionary<BattleCreature, (float Time, bool IsThought)> plans = [];

    private readonly BattleThought thought = new();

    private UltimateAim? aim;
    private BattleCreature? target;
    private float strikeTime;

    /// <summary>Once a frame.</summary>
    /// <param name="now">Seconds since the battle began.</param>
    public void Play(Fight fight, float now)
    {
        if (fight.Ultimates.Aiming != null)
        {
            if (now >= strikeTime)
                Strike(fight);
            return;
        }

        if (fight.TaskManager.IsGameplayPaused || fight.Model.Winner != null)
            return;
        thought.Watch(fight, now);
        foreach (var creature in fight.Model.LocalPlayer.Creatures)
        {
            if (!creature.CanUseUltimateAbility)
            {
                plans.Remove(creature);
                continue;
            }

            if (!plans.TryGetValue(creature, out var plan))
            {
                float delay = float.Lerp(QuickestSeconds, SlowestSeconds, luck.NextSingle());
                plans[creature] = plan = (now + delay, luck.NextDouble() < thoughtful);
            }

            bool isWorthNow = plan.IsThought ? thought.IsWorthNow(creature, now - plan.Time) : now >= plan.Time;
            if (!isWorthNow || !fight.Ultimates.BeginAim(creature))
                continue;
            aim = new UltimateAim(creature, fight.Ultimates.Candidates);
            target = plan.IsThought ? thought.FindBestTarget(fight, aim) : fight.Ultimates.Candidates[luck.Next(fight.Ultimates.Candidates.Count)];
            strikeTime = now + AimSeconds;
            return;
        }
    }

    private void Strike(Fight fight)
    {
        var place = target!.Place!.Node.Position;
        fight.Ultimates.Strike(aim!.Choose(place), place);
    }
}
