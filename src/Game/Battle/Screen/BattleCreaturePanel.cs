using OrvikClient.Collection;
using OrvikClient.Helpers;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;

namespace OrvikClient.Battle;

/// <summary>
/// One of the player's fighters and the ultimate ability that waits for him: how far it is charged, whether it can be used. A tap aims it, a hold
/// shows the creature.
/// </summary>
public sealed class BattleCreaturePanel : Component
{
    /// <summary>A bar that isn't full must not look so.</summary>
    private const float AlmostFull = 0.95f;

    private readonly Image image;
    private readonly Image creature;
    private readonly SceneObject pCanUse;
    private readonly PulseColor readyPulse;
    private readonly SceneObject pressIndication;
    private readonly RadialProgressBar barEnergy;
    private readonly RadialProgressBar barTooltip;
    private readonly SceneObject pDead;
    private readonly SceneObject pLocked;
    private readonly Color inactiveColor;
    private readonly BeginDragBehaviour pressButton;
    private readonly AudioClip? soundReady;
    private readonly string defaultIcon = "lock";

    [NotCopied]
    private State? shown;

    private float energy = -1;

    private enum State
    {
        /// <summary>It has none.</summary>
        Missing,

        /// <summary>Somebody holds it back.</summary>
        Locked,
        Charging,
        Ready,
        Aiming,
        Dead,
    }

    [NotCopied]
    public BattleCreature Creature { get; private set; }

    public void SetCreature(BattleCreature fighter)
    {
        Creature = fighter;
        image.Src = fighter.UltimateAbility?.View.icon ?? defaultIcon;
        creature.Src = fighter.Params.View.avatarImage ?? "";
        UpdateView();
    }

    protected override void OnCreate()
    {
        pressButton.OnClickEvent += OnClickTarget;
        pressButton.OnHoldEvent += OnAttackHold;
    }

    protected override void OnUpdate()
    {
        if (Creature != null)
            UpdateView();
    }

    private State FindState()
    {
        var battle = BattleManager.S;
        if (!Creature.IsAlive)
            return State.Dead;
        if (Creature.UltimateAbility == null)
            return State.Missing;
        if (UltimateTarget.S.OwnerCreature == Creature)
            return State.Aiming;
        if (Creature.IsAbilityLocked)
            return State.Locked;
        return !battle.IsDecided && battle.Model.Winner == null && Creature.CanUseUltimateAbility ? State.Ready : State.Charging;
    }

    private void UpdateView()
    {
        var state = FindState();
        if (state is State.Charging or State.Locked)
            ShowEnergy();
        if (state == shown)
            return;
        bool isUsable = state is State.Ready or State.Aiming;
        pCanUse.SetActive(isUsable);
        pDead.SetActive(state == State.Dead);
        pLocked.SetActive(state == State.Locked);
        pressIndication.SetActive(state == State.Aiming);
        barEnergy.Owner.SetActive(state is State.Charging or State.Locked);
        barEnergy.SetEnabled(state == State.Charging);
        image.Gray = state is State.Dead or State.Missing ? 1 : isUsable ? 0 : 0.5f;
        image.Color = state == State.Dead ? inactiveColor : Color.White;
        creature.Gray = state == State.Dead ? 1 : 0;
        if (state == State.Ready)
        {
            readyPulse.Play();
            if (shown != null)
                SoundManager.S?.PlaySoundFX(SoundManager.SoundSource.UI, soundReady);
        }
        else
        {
            readyPulse.Stop();
        }

        shown = state;
    }

    private void ShowEnergy()
    {
        float cost = Creature.UltimateAbility!.Data.EnergyCost;
        float share = cost < 1 ? 0 : Creature.EnergyAmount / cost;
        share = share < 1 ? Math.Min(share, AlmostFull) : share;
        if (share == energy)
            return;
        barEnergy.SetValue(share, animated: energy >= 0);
        energy = share;
    }

    private void OnClickTarget()
    {
        var battle = BattleManager.S;
        if (shown != State.Ready || !UltimateTarget.S.BeginTarget(Creature, UpdateView))
            return;
        barTooltip.SetValue(1, animated: false);
        barTooltip.SetValue(0, animated: UltimateTarget.S.AutoattackWaitPeriod > 0);
        BattleWindow.S.ShowAimingHint(Creature);
        UpdateView();
        battle.TaskManager.TutorialPause = battle.TutorialMode == BattleManager.TutorialModeType.SecondBattle && UltimateTarget.S.OwnerCreature != null;
    }

    private void OnAttackHold()
    {
        if (UltimateTarget.S.OwnerCreature != null || BattleManager.S.IsDecided)
            return;
        var popup = WindowManager.S.PushWindowOnce<CreatureInfoPopupWindow>(
            new CreatureInfoPopupWindow.WindowArgs { Model = new BattleCreatureInfoModel(Creature.InstanceData) });

        // The fight waits as long as it is read.
        var tasks = BattleManager.S.TaskManager;
        bool wasPaused = tasks.TutorialPause;
        tasks.TutorialPause = true;
        popup.OnHide += () => tasks.TutorialPause = wasPaused;
    }
}
