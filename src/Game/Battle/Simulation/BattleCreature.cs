/*
 * Sets a creature up, drives it frame by frame and takes it out when it falls. Init comes first
 * and binds it to fight, place and view, then reads its stats and builds its abilities; StartFight
 * opens the gate in OnUpdate. From then on OnUpdate runs down pauses, buffs and abilities, unless
 * gameplay is paused. Falling through UpdateBuffs or InstantKill ends in
 * RemoveCreatureAndPlayAnim.
 */
using OrvikClient.Data;
using OrvikClient.Figures;
using OrvikClient.Fx;
using OrvikClient.Logic;
using RuvAzor.Data;

namespace OrvikClient.Battle;

/// <summary>A creature that fights. It uses its abilities by itself, but for the player's ultimate ones.</summary>
public sealed partial class BattleCreature : BaseBattleCreature
{
    private static readonly LogCat Log = new("Battle");

    private bool isHighlited;

    /// <summary>It has been made ready to strike, struck or aimed at; while there is such a creature, the fight stands still.</summary>
    public bool IsHighlited
    {
        get => isHighlited;
        set
        {
            if (isHighlited == value)
                return;
            isHighlited = value;
            Fight.Fx?.ShowHighlite(this);
        }
    }

    public int Level { get; private set; }

    public int Stars { get; private set; }

    public IBattleCreatureView View { get; private set; }

    public CreatureParams Params { get; private set; }

    public CreatureData Data => Params.Data;

    /// <summary>
    /// No current clip counts as idle, too.
    /// </summary>
    public bool IsIdlePlaying => View.CurrentAnim == null || View.CurrentAnim.Name == Params.View.bIdle;

    /// <summary>Call it right after the creature was spawned on its place.</summary>
    public void Init(Fight fight, BattlePlace place, BattleCreatureDesc instanceData, BattleSide side, CreatureParams parameters)
    {
        // Must come first: it sets Fight and creates AnimStarter and Timeline, which the steps
        // below use.
        Init(fight, side, instanceData, place);
        (Params, Level, Stars) = (parameters, instanceData.Level, instanceData.Stars);
        View = Owner.GetComponent<IBattleCreatureView>() ?? throw new InvalidOperationException($"{this} has no body");
        View.AnimStarter = AnimStarter;
        // Zero or less means no extra size. OwnScale is read afterwards and so includes it: a
        // spawned scale of 1.2 times 1.5 gives 1.8.
        if (instanceData.ExtraScale > 0)
            Node.LocalScale *= instanceData.ExtraScale;
        OwnScale = Node.LocalScale.X;
        // Needs Params, Level and Stars, set above.
        ReadStats();
        basicAbility = CreateAbility(BattleAbilityCategory.BasicAbility, CreatureAbilityType.Basic);
        additionalAbility = CreateAbility(BattleAbilityCategory.AdditionalAbility, CreatureAbilityType.Additional);
        UltimateAbility = CreateAbility(BattleAbilityCategory.UltimateAbility, CreatureAbilityType.Ultimate);
        UpdateTimelineState();
        if (instanceData.IsLeader)
        {
            CreatureView.PlaySound(parameters.View.mapZoom.sounds);
            // The activation clip takes the place of idle; OnUpdate turns to idle once no
            // animation is active.
            View.PlayClip(parameters.View.mapZoom.activation);
        }
        else
        {
            PlayIdle();
        }
    }

    public override void StartFight(float initialCooldown)
    {
        base.StartFight(initialCooldown);
        CurrentHp = MaxHp;
        basicAbility?.StartBattle(initialCooldown);
        UltimateAbility?.StartBattle(initialCooldown);
        // Its own cooldown comes on top, so it isn't ready at the start: 8 seconds and an initial
        // 2 make 10.
        additionalAbility?.StartBattle(additionalAbility.Data.CooldownSec + initialCooldown);
    }

    /// <summary>A stunned body keeps its pose.</summary>
    public override void UpdateTimelineState()
    {
        base.UpdateTimelineState();
        // Just the view is stopped by a stun. Timeline keeps its controller, so buff timers still
        // run and the stun can end. The base call goes first because it sets that controller.
        View.TimeController = IsStunned ? Fight.TaskManager.AlwaysPausedUpdater : Timeline.Controller;
    }

    public void PlayIdle()
    {
        Fight.Fx?.ShowTurn(this, targets: null);
        View.PlayClip(Params.View.bIdle);
    }

    /// <summary>A text flies up from it; an empty one doesn't.</summary>
    public void SpawnFlyingText(PresetType kind, string text)
    {
        if (text.Length > 0)
            Fight.Fx?.ShowText(this, kind, text);
    }

    /// <summary>It falls at once, whatever it has left.</summary>
    public void InstantKill()
    {
        // Keeps a creature that has already fallen from being removed twice.
        if (CurrentHp <= 0)
            return;
        int damage = CurrentHp;
        CurrentHp = 0;
        // ApplyDamage is bypassed, so there is no reduction, damage text or credit to an attacker,
        // but the loss still brings energy.
        OnThisDamaged(damage);
        RemoveCreatureAndPlayAnim();
    }

    public void RemoveCreatureAndPlayAnim()
    {
        InstanceData.WasKilled = true;
        Fight.RemoveCreatureFromLogic(this);
        // Also lifts a stun, which hands the view back to the running timeline before the death is
        // shown.
        RemoveAllBuffs();
        Fight.Fx?.ShowDeath(this);
    }

    public override string ToString() => $"[{Owner.Name} hp({CurrentHp}/{MaxHp})]";

    protected override void OnUpdate()
    {
        // Stands before the fight's checks, so the idle clip is started again before the battle
        // begins and during a pause.
        if (CurrentHp > 0 && !IsStunned && !View.IsAnyAnimationActive)
            PlayIdle();
        if (!BattleStarted || CurrentHp <= 0 || Fight.TaskManager.IsGameplayPaused)
            return;
        if (IsStunned)
        {
            // Buffs alone go on while stunned; the rest between abilities, the wait for the
            // ultimate and the cooldowns stand still.
            UpdateBuffs();
            return;
        }

        float seconds = Timeline.DeltaTime;
        CountDownRest();
        CountDown(ref waitForUltimateTimer, seconds);
        // False means a damage tick has felled it, and its abilities must not advance any more.
        if (!UpdateBuffs())
            return;
        basicAbility?.Update(seconds);
        additionalAbility?.Update(seconds);
        UltimateAbility?.Update(seconds);
    }

    protected override void OnDestroy()
    {
        // After a normal death the list is already empty, so no buff is deactivated twice.
        foreach (var buff in buffs)
            buff.Deactivate();
    }

    private BattleAbility? CreateAbility(BattleAbilityCategory category, CreatureAbilityType type)
    {
        int level = InstanceData.GetAbilityLevel(type);
        // Null stands for an ability that is missing, has no effects or is below level 1; a faulty
        // one is logged and dropped below. Users of the three ability members must therefore
        // reckon with null.
        if (Data.GetAbility(type) is not { Effects.Length: > 0 } data || level < 1)
            return null;
        if (data.FindFault() is not { } fault)
            return new BattleAbility(this, category, data, level);
        Log.LogError($"{Data}: {type} ability left out, {fault}");
        return null;
    }
}
