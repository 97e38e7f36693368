/*
 * Runs the cycle of weak points on one timer. PrepareTargets fills the choices for the mode,
 * StartCatching arms the timer, and UpdateTargets counts it down and calls ShowNextTarget when it
 * runs out. That clears the point on show or draws the next choice for CatchTargetingPlane, and
 * arms the timer again. A negative timer means that the cycle rests until StartCatching or a hit
 * arms it.
 */
using OrvikClient.App;
using OrvikClient.Data;
using RuvAzor.Data;
using static OrvikClient.Data.CreatureTargetParameters;

namespace OrvikClient.Catching;

/// <content>Weak points: one shows for a while, then none for a while, each time somewhere else on the body.</content>
public sealed partial class CatchableCreature
{
    private const float NoTime = -1;

    /// <summary>What may show next; an empty entry stands for showing nothing that time.</summary>
    private readonly List<TargetParameters?> availableTargets = new(3);

    private Node[] targetRefPoints = [];
    /// <summary>
    /// Place in the shuffled points; -1 forces a shuffle before the first use.
    /// </summary>
    private int nextTargetIndex = -1;
    private int totalTargetsWeight;

    /// <summary>Seconds until the next change.</summary>
    private float targetTimer = NoTime;

    private static CatchMechanicsMode Mode => CatchManager.S.CatchParameters.mode;

    private CreatureTargetParameters Targets => View.Parameters!.Target;

    private float DrawTimeout() => Targets.tTimeoutSec.GetRandom(Engine.Luck);

    private void PrepareTargets()
    {
        targetRefPoints = [.. (View.FxMesh.Model?.WeakPoints ?? []).Select(x => View.FxMesh.PointNode(x.Name))];
        // Returning here on the first call leaves availableTargets empty, and ShowNextTarget then
        // stops before it would index the empty array.
        if (targetRefPoints.Length == 0)
        {
            Log.LogError($"No weak points found on creature '{Owner.Name}'");
            return;
        }

        availableTargets.Clear();
        if (TutorialManager.TutorialActive)
        {
            availableTargets.Add(Targets.tFire);
            return;
        }

        var elements = Enum.GetValues<MagicElementsType>();
        if (Mode == CatchMechanicsMode.UseWeakness)
        {
            // A null from GetTargetParams stays in the list and is drawn like any other entry, as
            // a pause.
            availableTargets.AddRange(elements.Where(x => View.Parameters!.Catching.GetWeakness(x) <= 0).Select(Targets.GetTargetParams));
        }
        else if (Mode == CatchMechanicsMode.UseResistance)
        {
            // The comparison is false for null, so no empty entry gets in and the sum and the draw
            // can rely on x!.
            availableTargets.AddRange(elements.Select(Targets.GetTargetParams).Where(x => x?.probWeight > 0));
            totalTargetsWeight = availableTargets.Sum(x => x!.probWeight);
        }
    }

    private void UpdateTargets()
    {
        if (isCatchCompleted || !targetsEnabled || targetTimer < 0)
            return;
        targetTimer -= updater.DeltaTime;
        if (targetTimer > 0)
            return;
        // Reset first, because ShowNextTarget can return without setting a new time, and the cycle
        // then has to rest.
        targetTimer = NoTime;
        ShowNextTarget();
    }

    private void ShowNextTarget()
    {
        if (availableTargets.Count == 0 || !CatchManager.S.ComplexControlsEnabled)
            return;
        var plane = CatchTargetingPlane.S;
        if (plane.HasTarget)
        {
            plane.ClearTarget();
            targetTimer = DrawTimeout();
            return;
        }

        // Points are reshuffled only when all have been used, so none repeats within a round. A
        // draw that shows nothing uses up a point as well.
        if (nextTargetIndex < 0 || nextTargetIndex >= targetRefPoints.Length)
        {
            targetRefPoints.Shuffle(Engine.Luck);
            nextTargetIndex = 0;
        }

        var point = targetRefPoints[nextTargetIndex++];
        var chosen = ChooseTarget();
        targetTimer = chosen?.visibleTimeSec.GetRandom(Engine.Luck) ?? DrawTimeout();
        if (chosen != null)
            plane.SetBonusTarget(point, chosen, Targets.GetType(chosen));
    }

    private TargetParameters? ChooseTarget()
    {
        switch (Mode)
        {
            case CatchMechanicsMode.Off:
                return null;
            case CatchMechanicsMode.UseWeakness:
                return availableTargets.RandomItem(Engine.Luck);
            case CatchMechanicsMode.UseResistance when totalTargetsWeight >= 1:
                int drawn = Engine.Luck.Next(totalTargetsWeight + 1);
                // The predicate carries the remainder from entry to entry. With weights 2 and 3, a
                // drawn 4 leaves 2 after the first and -1 after the second, which is chosen.
                return availableTargets.Find(x => (drawn -= x!.probWeight) <= 0);
            case CatchMechanicsMode.UseResistance:
                return null;
            default:
                Log.LogError($"Unsupported mode {Mode}");
                return null;
        }
    }
}
