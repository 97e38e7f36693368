using OrvikClient.Logic;
using OrvikClient.Platform;

namespace OrvikClient.Battle;

/// <summary>Whoever uses abilities in a battle, with a clock of its own.</summary>
public abstract class BaseBattleCreature : Component, ILogicCreature
{
    protected const float NotRunning = -1;

    /// <summary>Pauses between two abilities; negative while there is none.</summary>
    private float abilityCooldownTimer = NotRunning;

    private UpdateModeType updateMode;

    public enum UpdateModeType
    {
        /// <summary>Stands still with the fight.</summary>
        Default = 0,

        /// <summary>Goes on while the others wait.</summary>
        AlwaysUpdate = 1,
    }

    public Fight Fight { get; private set; }

    public BattleSide Side { get; private set; }

    /// <summary>Who it is; what it does in the battle is written into it.</summary>
    public BattleCreatureDesc InstanceData { get; private set; }

    /// <summary>None for pets.</summary>
    public BattlePlace? Place { get; private set; }

    /// <summary>Its size when no ability makes it larger.</summary>
    public float OwnScale { get; protected set; } = 1;

    public int CurrentHp { get; protected set; }

    public bool IsAlive => CurrentHp > 0 && !IsDestroyed;

    public float BaseDamage { get; protected set; }

    public int Armor { get; protected set; }

    public int Resist { get; protected set; }

    public float Critical { get; protected set; }

    public int EnergyAmount { get; protected set; }

    public Fx.TimeProvider Timeline { get; private set; }

    /// <summary>Its routines are those of its abilities; they end together.</summary>
    public CoroutineStarter AnimStarter { get; private set; }

    public UpdateModeType UpdateMode
    {
        get => updateMode;
        set
        {
            if (updateMode == value)
                return;
            updateMode = value;
            UpdateTimelineState();
        }
    }

    protected bool BattleStarted { get; private set; }

    protected bool IsResting => abilityCooldownTimer > 0;

    /// <param name="initialCooldown">Seconds until its first ability.</param>
    public virtual void StartFight(float initialCooldown) => BattleStarted = true;

    public virtual void UpdateTimelineState() => Timeline.Controller =
        updateMode == UpdateModeType.AlwaysUpdate ? Fight.TaskManager.RealtimeUpdater : Fight.TaskManager.DefaultUpdater;

    public void AddTotalDamage(int delta) => InstanceData.TotalDamage += delta;

    protected static void CountDown(ref float timer, float seconds)
    {
        if (timer < 0)
            return;
        timer -= seconds;
        if (timer <= 0)
            timer = NotRunning;
    }

    protected void Init(Fight fight, BattleSide side, BattleCreatureDesc instanceData, BattlePlace? place)
    {
        (Fight, Side, InstanceData, Place) = (fight, side, instanceData, place);
        Timeline = Owner.AddComponent<Fx.TimeProvider>();
        AnimStarter = Owner.AddComponent<CoroutineStarter>();
    }

    protected void Rest() => abilityCooldownTimer = Fight.Parameters.abilityCooldownSec;

    protected void CountDownRest() => CountDown(ref abilityCooldownTimer, Timeline.DeltaTime);

    /// <summary>Where an ability is aimed that finds its targets alone: the place of the one who stands nearest from left to right.</summary>
    protected Vector3 FindEffectCenter(BattleTaskCtx.TargetSet targets)
    {
        var nearest = targets.Targets[0];
        foreach (var target in targets.Targets)
        {
            if (Distance(target) < Distance(nearest))
                nearest = target;
        }

        return nearest.Place!.Node.Position;

        float Distance(BattleCreature creature) => MathF.Abs(creature.Node.Position.X - Node.Position.X);
    }
}
