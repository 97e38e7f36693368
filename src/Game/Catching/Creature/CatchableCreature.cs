/*
 * Keeps the state of a creature during a catch and passes what happens to it on to its behaviour.
 * Init has to come first: it sets the view, the clock, the materials and the behaviour, whose run
 * then goes on until OnDestroy cancels its token. Later calls report the start, hits, frost and
 * the end, and become actions for the behaviour or changes to the timer of the weak points.
 * OnUpdate advances the weak points, the hit flash and the ice.
 */
using OrvikClient.Data;
using OrvikClient.Figures;
using OrvikClient.Fx;
using OrvikClient.Helpers;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Catching;

/// <summary>The creature that is being caught: what it does, shows and suffers.</summary>
public sealed partial class CatchableCreature : Component
{
    /// <summary>
    /// Seconds in which the flash of a hit fades from 1 to 0.
    /// </summary>
    private const float DamageSplashPeriod = 0.85f;
    /// <summary>
    /// Seconds of one blink, so a little more than four fit into the fading of one hit.
    /// </summary>
    private const float DamageBlinkPeriod = 0.2f;
    private const float IceStrength = 0.92f;

    /// <summary>Seconds in which ice comes and goes.</summary>
    private const float IceSeconds = 0.18f;

    private static readonly LogCat Log = new("Catch");

    private readonly CancellationTokenSource aiCTS = new();
    private Material[] materialInstances = [];
    private AIBehaviour? behaviour;
    private IUpdateController updater;
    private bool targetsEnabled;
    private bool isFrozen;
    /// <summary>
    /// Set by PlayCatchedFx and not by DoCatchCompleted. It stops the weak points and lets the ice
    /// melt even if the creature is still frozen.
    /// </summary>
    private bool isCatchCompleted;
    private float damageStartTime;
    private float damageIndication;
    private float ice;

    public CreatureView View { get; private set; }

    /// <summary>Its attack can still be warded off.</summary>
    public bool CanFailAttack { get; set; }

    /// <summary>Weak points may show.</summary>
    public bool TargetsEnabled
    {
        get => targetsEnabled;
        set
        {
            if (targetsEnabled == value)
                return;
            targetsEnabled = value;
            // A weak point on show goes at once, as UpdateTargets no longer runs the timer that
            // would clear it.
            if (!value && CatchTargetingPlane.S is { HasTarget: true } plane)
                plane.ClearTarget();
        }
    }

    /// <summary>Above its head.</summary>
    public Vector3 HpBarPosition => View.RefProgressBar.Position;

    /// <summary>Where shots at it go.</summary>
    public Node TargetRef => View.TargetRef;

    public IReadOnlyList<Renderer> Renderers => View.Renderers;

    public AIBehaviour? Behaviour => behaviour;

    /// <param name="centerPos">Where the player stands.</param>
    /// <param name="args">The species.</param>
    /// <param name="updater">Everything it does pauses with this clock.</param>
    public void Init(Vector3 centerPos, CreatureParams args, IUpdateController updater)
    {
        this.updater = updater;
        View = Owner.GetExistingComponent<CreatureView>()!;
        View.SetAlwaysAnimate(true);
        View.SetDetailView();
        View.Parameters = args;
        View.TimeController = updater;
        var type = CatchManager.S.Desc!.cType;
        TargetsEnabled = !type.IsExorcism();
        // Needs View.Parameters, set above, because the targets and weaknesses are read from it.
        PrepareTargets();
        // Only materials with the skin shader are kept, and the hit flash and the ice are written
        // to these alone.
        materialInstances = [.. View.Renderers.SelectMany(x => x.Materials).Where(x => x.Shader.Name.Contains(Shaders.Skin.Name, StringComparison.Ordinal))];
        behaviour = MakeBehaviour(type, centerPos);
        // A creature without a behaviour still works: later calls use behaviour?. and simply skip
        // the action.
        if (behaviour == null)
            return;
        behaviour.Build();
        // The run is not awaited, so Init returns while the behaviour goes on.
        behaviour.RunAsync(aiCTS.Token).RunInParrallel(configureAwait: true);
    }

    public void StartCatching()
    {
        behaviour?.DoAction(ActionType.StartCatching);
        // The cycle begins with a pause, so no weak point shows right at the start.
        targetTimer = DrawTimeout();
    }

    /// <summary>It was hit.</summary>
    public void DoRecieveDamage()
    {
        behaviour?.DoAction(ActionType.Damaged);
        // A hit wakes a cycle that has come to rest. A running timer is left alone, so hits do not
        // put off the next change.
        if (!isFrozen && targetTimer <= 0)
            targetTimer = DrawTimeout();
        (damageIndication, damageStartTime) = (1, Frame.Time);
    }

    /// <summary>The player has warded off its attack.</summary>
    public void DoAttackFailed()
    {
        if (!CanFailAttack)
            return;
        // Cleared before the action, so one attack can be warded off only once until the flag is
        // set again.
        CanFailAttack = false;
        behaviour?.DoAction(ActionType.CreatureAttackFailed);
    }

    public void SetFrozen(bool v)
    {
        isFrozen = v;
        // The behaviour learns of the thaw as Completed. The look follows over the next frames in
        // UpdateIce.
        behaviour?.DoAction(v ? ActionType.Frozen : ActionType.Completed);
    }

    /// <summary>Caught or not: it is over.</summary>
    public void DoCatchCompleted()
    {
        // A negative timer makes UpdateTargets return early, so no new point follows the one
        // cleared below.
        targetTimer = NoTime;
        CatchTargetingPlane.S?.ClearTarget();
        behaviour?.DoAction(ActionType.CatchCompleted);
    }

    public void PlayCatchedFx(DissolveMeshFx? fx)
    {
        isCatchCompleted = true;
        foreach (var renderer in View.Renderers)
            renderer.CastsShadows = false;
        View.PlayFxOnMesh(fx, () => View.Owner.SetActive(false));
    }

    public void PlayRunAwayFx(DissolveMeshFx? fx)
    {
        PlayCatchedFx(fx);
        // PlayCatchedFx leaves a weak point on show where it is, so the timer and the point are
        // dealt with here.
        targetTimer = NoTime;
        CatchTargetingPlane.S?.ClearTarget();
    }

    /// <param name="fromRender">By its looks, and not by the point that cameras look at.</param>
    public Vector3 CalcCreatureCenter(bool fromRender = false)
    {
        if (!fromRender)
            return View.RefCameraPoint.Position;
        var place = View.Node.Position;
        // Aggregate throws on an empty sequence, so a creature without renderers falls back to its
        // own position.
        if (View.Renderers.Count == 0)
            return place;
        var bounds = View.Renderers.Select(x => x.Bounds).Aggregate((a, b) => a.Union(b));
        // Only the height comes from the bounds, and it is not let below the creature's own: a
        // centre at 1.5 with the creature at 2 gives 2.
        return place with { Y = Math.Max(bounds.Center.Y, place.Y) };
    }

    protected override void OnUpdate()
    {
        if (!View.IsAlive())
            return;
        UpdateTargets();

        // Also in the frost one sees that a hit hurts.
        float wave = 0.5f + 0.5f * MathF.Cos(MathF.Tau * (Frame.Time - damageStartTime) / DamageBlinkPeriod);
        // A fresh hit would give 1.5 and is capped at 1. The fourth power makes the flash fade
        // fast: at half the indication even the crest of the wave gives only about 0.09.
        SetDamageIndication(Math.Min(wave * MathF.Pow(damageIndication, 4) * 1.5f, 1));
        // Counts in Frame.Delta and not in the updater's time, so the flash does not depend on the
        // clock that drives the weak points.
        damageIndication = Math.Max(damageIndication - Frame.Delta / DamageSplashPeriod, 0);
        UpdateIce();
    }

    protected override void OnDestroy() => aiCTS.Cancel();

    private AIBehaviour? MakeBehaviour(CatchType type, Vector3 centerPos)
    {
        switch (type)
        {
            case CatchType.RescuedCharacter:
                return new Behaviour_WithAttack(this, centerPos, updater);
            case CatchType.Mission or CatchType.Tutorial or CatchType.PointOfInterestCapture:
                return new Behaviour_Default(this, centerPos, updater);
            case CatchType.PowerMeter:
                return new Behaviour_PowerMeter(this, centerPos, updater);
            case CatchType.Default or CatchType.Exorcism or CatchType.ExorcismGlobalEvent:
                // For these kinds the description names the behaviour, while for the ones above
                // the kind alone settles it.
                var wanted = CatchManager.S.Desc!.AIBehaviour;
                if (wanted == AIBehaviourType.Behaviour_Default)
                    return new Behaviour_Default(this, centerPos, updater);
                if (wanted == AIBehaviourType.Behaviour_WithAttack)
                    return new Behaviour_WithAttack(this, centerPos, updater);
                Log.LogError($"Unknown AIBehaviourType {wanted}");
                return null;
            default:
                Log.LogError($"Unknown CatchType {type}");
                return null;
        }
    }

    private void SetDamageIndication(float power)
    {
        // Full power adds 0.5 to each colour channel; alpha gets nothing.
        var added = new Color(0.5f * power, 0.5f * power, 0.5f * power, 0);
        foreach (var material in materialInstances)
            material.Set("_ColorAdd", added);
    }

    private void UpdateIce()
    {
        float wanted = isFrozen && !isCatchCompleted ? IceStrength : 0;
        // Exact comparison works because Min and Max below end on the wanted value itself. It
        // saves writing to the materials while nothing changes.
        if (ice == wanted)
            return;
        // IceSeconds is the time for a change of 1, so reaching 0.92 takes about 0.17 seconds.
        float step = Frame.Delta / IceSeconds;
        ice = ice < wanted ? Math.Min(ice + step, wanted) : Math.Max(ice - step, wanted);
        foreach (var material in materialInstances)
            material.Set("_Ice", ice);
    }
}
