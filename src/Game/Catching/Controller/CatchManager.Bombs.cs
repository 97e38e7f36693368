using OrvikClient.Fx;
using OrvikClient.Logic;
using OrvikClient.Platform;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Catching;

/// <content>Freeze and explosion bombs.</content>
public sealed partial class CatchManager
{
    private readonly AbilityData freezeData;
    private readonly AbilityData magicData;

    /// <summary>Bombs fly here. It hangs before the camera, so the player aims with the middle of the picture.</summary>
    private readonly Node refBombTarget;

    private readonly FireballAttackFX bombFireballFX;
    private readonly FireballAttackFX bombFreezeFX;
    private readonly FrozenFx frozenFxPrefab;
    private readonly TrajectoryView trajectoryView;
    private readonly AudioClip? fireballExplosionSoundFx;
    private readonly AudioClip? freezeExplosionSoundFx;
    private readonly AudioClip? soundBombClick;

    /// <summary>What the hand is about to throw, one after the other.</summary>
    [NotCopied]
    private readonly Queue<(FireballAttackFX Ball, FireballAttackFX.FireballHitEvent OnLanded)> heldBombs = [];

    [NotCopied]
    private FrozenFx frozenFx;

    private bool isCatchingFreezeUsed;
    private bool isCatchingBombsUsed;
    private bool canUseFreezeBombs = true;
    private bool canUseExplosionBombs = true;

    [NotCopied]
    public AbilityInstance FreezeAbility { get; private set; }

    [NotCopied]
    public AbilityInstance MagicAbility { get; private set; }

    public bool IsCreatureFreezed => FreezeAbility.EffectTimer > 0;

    public void DoFreezeAbility()
    {
        if (!canUseFreezeBombs)
            return;
        if (!isCatchingFreezeUsed)
            CatchWindow.S.EnableAbilityFreezeTutorialArrow(false);
        ApplyFreezeAbility(true);
    }

    public void DoMagicAbility()
    {
        if (!canUseExplosionBombs)
            return;
        if (!isCatchingBombsUsed)
            CatchWindow.S.EnableAbilityBombsTutorialArrow(false);
        ApplyMagicAbility();
    }

    /// <param name="v">Throws a bomb, or ends the frost.</param>
    public void ApplyFreezeAbility(bool v)
    {
        if (v)
        {
            Throw(FreezeAbility, bombFreezeFX, OnFrostballHit);
            return;
        }

        targetCreature.OrNone()?.SetFrozen(false);
        frozenFx.Thaw();
        FreezeAbility.EffectTimer = AbilityInstance.NoTime;
        timeController.IsPaused = false;
    }

    public void ApplyMagicAbility()
    {
        if (Throw(MagicAbility, bombFireballFX, OnMagicFireballHit))
            (MagicAbility.TimeoutTimer, MagicAbility.EffectTimer) = (magicData.timeoutSec, magicData.effectTimeSec);
    }

    private void PrepareBombs()
    {
        FreezeAbility = new AbilityInstance(freezeData, Count(freezeData, ResourceType.FreezeBomb));
        MagicAbility = new AbilityInstance(magicData, Count(magicData, ResourceType.ExplosionBomb));
        frozenFx = frozenFxPrefab.Instantiate(Node);
        frozenFx.Owner.SetActive(false);
        trajectoryView.Hide();
        PrepareLessons();

        int Count(AbilityData data, ResourceType type) => DebugMode ? data.usageCount : ClientProfile.S.GetResource(type);
    }

    private bool Throw(AbilityInstance ability, FireballAttackFX ball, FireballAttackFX.FireballHitEvent onLanded)
    {
        if (CurrentStep != StepType.Catch || !ability.IsReady)
            return false;
        ability.RemainCount--;
        ability.IsUnderWay = true;
        SoundManager.S?.PlaySoundFX(SoundManager.SoundSource.UI, soundBombClick);
        IsShooting = false;
        StopLightning();
        heldBombs.Enqueue((ball, Land));
        if (heldBombs.Count == 1)
            ThrowNext();
        return true;

        void Land(bool isCreatureHit, Vector3 place)
        {
            ability.IsUnderWay = false;
            onLanded(isCreatureHit, place);
        }
    }

    private void ThrowNext() => hand.MakeFireballAttackAsync(Release, ExitCT).RunInParrallel(configureAwait: true);

    private void Release()
    {
        var (ball, onLanded) = heldBombs.Dequeue();
        ball.Play(hand.RefAbilityFx.Position, refBombTarget.Position, onLanded);
        trajectoryView.Hide();
        if (heldBombs.Count > 0)
            ThrowNext();
    }

    private void OnFrostballHit(bool isCreatureHit, Vector3 hitPosition)
    {
        SoundManager.S?.PlaySoundFX(SoundManager.SoundSource.Scene, freezeExplosionSoundFx);
        if (!targetCreature.IsAlive())
            return;
        isCatchingFreezeUsed = true;
        if (!IsInRange(freezeData, isCreatureHit, hitPosition))
            return;
        (FreezeAbility.TimeoutTimer, FreezeAbility.EffectTimer) = (freezeData.timeoutSec, freezeData.effectTimeSec);
        lastFreezeTime = Frame.Time;
        HitByBomb(freezeData);
        SoundManager.S?.Vibrate();
        if (!IsDecided)
            frozenFx.Play(targetCreature.View);
    }

    private void OnMagicFireballHit(bool isCreatureHit, Vector3 hitPosition)
    {
        SoundManager.S?.PlaySoundFX(SoundManager.SoundSource.Scene, fireballExplosionSoundFx);
        if (!targetCreature.IsAlive())
            return;
        isCatchingBombsUsed = true;
        if (IsInRange(magicData, isCreatureHit, hitPosition))
            HitByBomb(magicData);
    }

    private void HitByBomb(AbilityData data) => DoCreatureHit(
        targetCreature!.CalcCreatureCenter(fromRender: true), data.effectValue, 0, DamageType.Critical, 1 + CatchParameters.GetBonusK(data.effectValue));

    private bool IsInRange(AbilityData data, bool isCreatureHit, Vector3 place) => isCreatureHit
        ? Engine.Physics.Overlaps(place, data.damageRadius, ShootTargetLayer)
        : Vector3.Distance(TargetCreaturePos, place) <= data.damageRadius;

    /// <summary>The frost has reached the body.</summary>
    private void TargetCreature_OnFxHit()
    {
        if (!IsCreatureFreezed)
            return;
        targetCreature.OrNone()?.SetFrozen(true);
        timeController.IsPaused = true;
    }

    private void UpdateBombs(float seconds)
    {
        foreach (var ability in new[] { FreezeAbility, MagicAbility })
        {
            if (ability.TimeoutTimer >= 0 && (ability.TimeoutTimer -= seconds) <= 0)
                ability.TimeoutTimer = AbilityInstance.NoTime;
            if (ability.EffectTimer < 0 || (ability.EffectTimer -= seconds) > 0)
                continue;
            ability.EffectTimer = AbilityInstance.NoTime;
            if (ability == FreezeAbility)
                ApplyFreezeAbility(false);
        }

        if (!heldBombs.TryPeek(out var held))
            return;
        var start = hand.RefAbilityFx.Position;
        trajectoryView.Show(start, held.Ball.CalcVelocity(start, refBombTarget.Position), held.Ball.Gravity);
    }
}
