using OrvikClient.Fx;
using OrvikClient.Helpers;
using OrvikClient.UI.Core;

namespace OrvikClient.Battle;

/// <summary>
/// Lets the player choose whom an ultimate ability strikes. The fight stands still meanwhile; while he presses, rings show who it would be, and
/// lifting the finger strikes them. If he takes too long, the ability finds its target alone.
/// </summary>
public sealed class UltimateTarget : Singleton<UltimateTarget>
{
    private readonly SimpleTargetComposite simpleTarget;

    /// <summary>Behind those who are struck.</summary>
    private readonly ParticleFx? raysPrefab;
    private readonly float raysScale = 9;
    private readonly Vector3 raysOffset = new(0, 12, 8);

    [NotCopied]
    private readonly List<RayHit> hits = new(8);

    [NotCopied]
    private Action? onEnded;

    [NotCopied]
    private ParticleFx? rays;

    private float beginTime;
    private bool isPressed;

    /// <summary>Seconds; never when negative.</summary>
    public float AutoattackWaitPeriod { get; set; } = 10;

    public BattleCreature? OwnerCreature => Ultimates?.Aiming;

    /// <summary>Seconds that are left to choose; none while nobody waits for it.</summary>
    public float? TimeLeft => OwnerCreature == null || AutoattackWaitPeriod < 0 ? null : beginTime + AutoattackWaitPeriod - Frame.Time;

    public bool TutorialIsEnemySide => Ultimates?.Candidates is [var first, ..] && first.Side == BattleSide.Enemy;

    private static UltimateAttacks? Ultimates => BattleManager.S?.Fight?.Ultimates;

    /// <param name="creature">Whose ability is aimed. One that another creature still waits with strikes at once.</param>
    /// <param name="onEnded">Called once, when nothing is aimed any more.</param>
    public bool BeginTarget(BattleCreature creature, Action onEnded)
    {
        if (OwnerCreature != null)
            AutoAttack();
        if (!Ultimates!.BeginAim(creature))
            return false;
        End();
        (this.onEnded, beginTime, isPressed) = (onEnded, Frame.Time, false);
        simpleTarget.Begin(creature, Ultimates.Candidates);

        // Nobody else to choose.
        if (Ultimates.Candidates is [var only] && only == creature)
            AutoAttack();
        return true;
    }

    /// <summary>Strikes whomever the ability finds by itself.</summary>
    public void AutoAttack()
    {
        var owner = OwnerCreature!;
        if (Ultimates!.StrikeAlone())
            ShowStrike(owner, [.. BattleManager.S.Model.AllCreatures.Where(x => x.IsHighlited && x != owner)]);
        else
            End();
    }

    protected override void OnUpdate()
    {
        if (Ultimates is not { } ultimates)
            return;
        if (ultimates.Aiming is not { IsAlive: true })
        {
            if (!ultimates.IsActive)
                End();
            return;
        }

        if (TimeLeft <= 0)
        {
            AutoAttack();
            return;
        }

        var input = Engine.Input;
        if (input.WasButtonPressed(0))
            isPressed = WindowManager.IsPointerOverUIObject(hitOnlyFilter: true) != WindowManager.PointerOverUIResult.OnUI;
        if (!isPressed)
            return;
        var point = ConvertToBattlePlanePos(input.MousePosition);
        var chosen = simpleTarget.UpdateTargets(point);
        if (!input.WasButtonReleased(0))
            return;
        isPressed = false;
        var owner = ultimates.Aiming;
        if (chosen.Length > 0 && ultimates.Strike(chosen, point))
            ShowStrike(owner, chosen);
        else
            End();
    }

    /// <summary>Who is under the pointer, or the ground there.</summary>
    private Vector3 ConvertToBattlePlanePos(Vector2 pixel)
    {
        var ray = BattleManager.S.MainCamera.ScreenToRay(pixel);
        hits.Clear();
        Engine.Physics.RaycastAll(ray, hits);
        foreach (var hit in hits)
        {
            if (hit.Collider.Owner.GetComponentInParent<BattleCreature>() is { } creature && Ultimates!.Candidates.Contains(creature))
                return creature.Place!.Node.Position;
        }

        return ray.Direction.Y == 0 ? ray.Origin with { Y = 0 } : ray.Origin - ray.Direction * (ray.Origin.Y / ray.Direction.Y);
    }

    private void ShowStrike(BattleCreature owner, BattleCreature[] struck)
    {
        simpleTarget.Mark(struck);
        BattleWindow.S.ShowUltimate(owner.UltimateAbility!.Data.LocName);
        if (struck.Length > 0)
        {
            var middle = struck.Aggregate(Vector3.Zero, static (sum, x) => sum + x.Place!.Node.Position) / struck.Length;
            rays = ParticleFx.CloneAndPlaySingle(raysPrefab, Node, middle + raysOffset, scale: raysScale);
            rays?.Node.SetLayer(Layers.HighliteFX);
        }

        EndAiming();
    }

    /// <summary>It has been decided; rings stay on those who are struck until it is over.</summary>
    private void EndAiming()
    {
        BattleManager.S.TaskManager.TutorialPause = false;
        var ended = onEnded;
        onEnded = null;
        ended?.Invoke();
    }

    private void End()
    {
        simpleTarget.End();
        if (rays != null)
        {
            BattleWindow.S.ShowUltimate(null);
            ParticleFx.Kill(rays);
            rays = null;
        }

        if (onEnded != null)
            EndAiming();
    }
}
