using OrvikClient.Fx;
using OrvikClient.Platform;
using RuvAzor.Data;

namespace OrvikClient.Catching;

/// <content>The creature's attacks: warded off in time they hurt itself, else it gets some of its strength back.</content>
public sealed partial class CatchManager
{
    private readonly Node shieldFxRef;
    private readonly FireballAttackFX fireballAttackFX;
    private readonly FireAndForgetFX creatureHealFX;
    private readonly AudioClip? soundCountratackSuccessed;
    private readonly AudioClip? soundCountratackFailed;

    public void EnableAttackMode(float prepareTimeSec)
    {
        targetCreature!.CanFailAttack = true;
        RequiredHighliteEffect = true;
        CatchWindow.S.EnableAttackMode(prepareTimeSec);
    }

    public void DisableAttackMode()
    {
        targetCreature.OrNone()?.CanFailAttack = false;
        RequiredHighliteEffect = false;
        CatchWindow.S?.DisableAttackMode();
    }

    /// <summary>The player wards it off.</summary>
    public void DoCreatureAttackFailed()
    {
        if (targetCreature.OrNone() is { CanFailAttack: true } creature)
        {
            SoundManager.S?.PlaySoundFX(SoundManager.SoundSource.Scene, soundCountratackSuccessed);
            PlaceShield();
            fireballAttackFX.Play((hand.RefBulletStart ?? hand.Node).Position, creature.TargetRef.Position, OnCreatureAttackFailedCompleted);
            creature.DoAttackFailed();
        }

        DisableAttackMode();
    }

    /// <summary>The creature strikes.</summary>
    public void DoCreatureHealDamage()
    {
        SoundManager.S?.PlaySoundFX(SoundManager.SoundSource.Scene, soundCountratackFailed);
        creatureHealFX.Play(targetCreature!.CalcCreatureCenter(), OnCreatureHealCompleted);
    }

    /// <summary>In the line from the eye to where the player pressed.</summary>
    private void PlaceShield()
    {
        float depth = shieldFxRef.LocalPosition.Z;
        shieldFxRef.Position = mainCamera.ScreenToRay(CatchWindow.S.CreatureAttackProtectionButtonPos).At(depth);
        shieldFxRef.LocalPosition = shieldFxRef.LocalPosition with { Z = depth };
        shieldFxRef.Owner.SetActive(true);
    }

    private void OnCreatureAttackFailedCompleted(bool isCreature, Vector3 hitPos)
    {
        shieldFxRef.Owner.SetActive(false);
        if (IsDecided)
            return;
        int damage = IsExorcism ? Profile.CalcExorcismResistanceAttackDamage() : Profile.CalcResistanceAttackDamage();
        TakeHp(damage);
        if (targetCreature.OrNone() is { } creature)
            ShowNumber(PresetType.CaptureCrit, $"-{damage}", creature.TargetRef.Position, 1 + CatchParameters.GetBonusK(damage));
        CatchWindow.S?.SpawnFlyingText(LocKeys.catchInterrupted);
        if (HpValue < 1)
            CurrentStep = StepType.Win;
    }

    private void OnCreatureHealCompleted()
    {
        if (IsDecided)
            return;
        int max = HpMaxValue, amount = Math.Min((int)(CreatureParameters!.Catching.tAttackHPRestorePercent * max / 100), max - HpValue);
        HpValue += amount;
        if (amount < 1 || targetCreature.OrNone() is not { } creature)
            return;
        ShowNumber(PresetType.Heal, $"+{amount}", creature.TargetRef.Position, 1 + CatchParameters.GetBonusK(amount));
        CatchWindow.S?.SpawnFlyingText(LocKeys.catchHeal);
    }
}
