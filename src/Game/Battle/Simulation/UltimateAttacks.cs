using static OrvikClient.Battle.BattleTaskCtx;

namespace OrvikClient.Battle;

/// <summary>
/// The player's ultimate abilities. From the moment one is aimed until its last hit has landed, those it concerns stand out and the fight
/// stands still.
/// </summary>
public sealed class UltimateAttacks(Fight fight)
{
    private readonly List<Attack> attacks = [];
    private TargetSet[] available = [];
    private bool hasHighlited;

    /// <summary>Whose ability waits for its targets.</summary>
    public BattleCreature? Aiming { get; private set; }

    /// <summary>Whom it could strike.</summary>
    public IReadOnlyList<BattleCreature> Candidates => Aiming == null ? [] : available[0].Targets;

    public bool IsActive => Aiming != null || attacks.Count > 0;

    /// <returns>False when it isn't ready or has nobody to strike.</returns>
    public bool BeginAim(BattleCreature creature)
    {
        EndAim();
        if (!creature.CanUseUltimateAbility || creature.GetAllAvailableUltimateTargets() is not { } targets)
            return false;
        (Aiming, available) = (creature, targets);
        UpdateHighlites();
        return true;
    }

    /// <summary>Without a strike.</summary>
    public void EndAim() => Aiming = null;

    /// <summary>Strikes exactly those who were chosen, as often as the ability strikes.</summary>
    /// <param name="chosen">Some of the <see cref="Candidates"/>.</param>
    /// <param name="aimPoint">On the ground.</param>
    public bool Strike(BattleCreature[] chosen, Vector3 aimPoint)
    {
        var owner = Aiming!;
        EndAim();
        var sets = Array.ConvertAll(available, x => x with { Targets = chosen });
        return owner.TryUseUltimateAbility(sets, aimPoint) && Record(owner, sets);
    }

    /// <summary>Strikes whomever the ability finds by itself.</summary>
    public bool StrikeAlone()
    {
        var owner = Aiming!;
        EndAim();
        return owner.TryUseUltimateAbility(out var sets) && Record(owner, sets!);
    }

    /// <summary>It goes on while everything else waits.</summary>
    public bool IsTaskActive(BattleTaskCtx ctx)
    {
        foreach (var attack in attacks)
        {
            if (attack.Ctx == ctx)
                return true;
        }

        return false;
    }

    /// <summary>Once a frame.</summary>
    internal void UpdateHighlites()
    {
        if (Aiming is { IsAlive: false })
            EndAim();
        for (int i = attacks.Count - 1; i >= 0; i--)
        {
            if (!fight.TaskManager.IsActiveTask(attacks[i].Ctx))
                attacks.RemoveAt(i);
        }

        if (!IsActive && !hasHighlited)
            return;
        foreach (var creature in fight.Model.AllCreatures)
            creature.IsHighlited = IsConcerned(creature);
        hasHighlited = IsActive;
    }

    private bool IsConcerned(BattleCreature creature)
    {
        if (Aiming != null && (creature == Aiming || available[0].Targets.Contains(creature)))
            return true;
        foreach (var attack in attacks)
        {
            if (attack.Owner == creature || attack.Targets.Contains(creature))
                return true;
        }

        return false;
    }

    private bool Record(BattleCreature owner, TargetSet[] sets)
    {
        attacks.Add(new Attack(fight.TaskManager.LastActiveTask!, owner, [.. sets.SelectMany(x => x.Targets).Distinct()]));
        UpdateHighlites();
        return true;
    }

    private sealed record Attack(BattleTaskCtx Ctx, BattleCreature Owner, BattleCreature[] Targets);
}
