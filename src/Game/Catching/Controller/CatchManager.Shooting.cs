using OrvikClient.Data;
using OrvikClient.Fx;
using OrvikClient.Platform;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Catching;

/// <content>The beam, what it hits and what that does.</content>
public sealed partial class CatchManager
{
    private const float ShortestRange = 0.001f;

    private static readonly int ShootTargetLayer = Layers.Mask(Layers.Target);

    private readonly MagicFx airFx;
    private readonly MagicFx waterFx;
    private readonly MagicFx fireFx;
    private readonly MagicFx exorcismFx;
    private readonly AudioClip? soundHit;
    private readonly AudioClip? soundHitWeak;

    /// <summary>Units a second that a beam grows.</summary>
    private readonly float lightningSpeed = 20;

    /// <summary>Between two hits.</summary>
    private readonly float damageTimeoutSec = 0.5f;

    /// <summary>Effects of hits stand so far before the body.</summary>
    private readonly float hitZOffset = -0.5f;

    [NotCopied]
    private readonly List<RayHit> hitInfo = new(32);

    [NotCopied]
    private ParticleFx? collFx;

    private RayHit hit;
    private bool isShooting;
    private bool waitForFirstHit;
    private float damageTimeoutTimer = NoTime;

    /// <summary>Weak points hit in a row.</summary>
    private int numTargetHits;

    private int additionalDamage;
    private float lastFreezeTime = NoTime;
    private float lastBombTime = NoTime;
    private float lastDamageTime = NoTime;
    private float lastCritTime = NoTime;

    public event Action<bool>? OnIsShootingChanged;

    public enum DamageType
    {
        Normal = 0,
        Ability = 1,
        Critical = 2,
    }

    public bool IsShooting
    {
        get => isShooting;
        set
        {
            if (isShooting == value)
                return;
            isShooting = value;
            if (!value)
                numTargetHits = 0;
            else if (damageTimeoutTimer < 0)
                waitForFirstHit = true;
            UpdateLightningView();
            OnIsShootingChanged.TellEach(value);
        }
    }

    /// <summary>The creature is in the line of fire.</summary>
    public bool HasCreatureHit => Engine.Physics.Raycast(CatchTargetingPlane.S.ShootRay, out _, CatchArenaSettings.S.MaxShootRange, ShootTargetLayer);

    public bool HasFreeze => IsRecent(lastFreezeTime);

    public bool HasBomb => IsRecent(lastBombTime);

    public bool HasNormalDamage => IsRecent(lastDamageTime);

    public bool HasCritDamage => IsRecent(lastCritTime);

    private MagicFx? CurrentFx => magicObjectType != MagicObjectType.MagicWand ? exorcismFx : FxOf(magicType);

    /// <param name="onButton">By pressing an element instead of the screen.</param>
    public void BeginShooting(bool onButton)
    {
        if (CurrentStep != StepType.Catch)
            return;
        IsShooting = true;
        if (damageTimeoutTimer < 0)
            DoShotBeam();
    }

    public void CancelShooting()
    {
        if (CurrentStep == StepType.Catch)
            IsShooting = false;
    }

    /// <summary>One shot. From the beam's first hit on they come one after the other.</summary>
    public void DoShotBeam()
    {
        if (damageTimeoutTimer > 0)
            return;
        var plane = CatchTargetingPlane.S;
        Engine.Physics.RaycastAll(plane.ShootRay, hitInfo, plane.ShootRange, ShootTargetLayer);
        bool isElementRight = plane.IsOpenTo(magicType);
        RayHit? weakPoint = null, body = null;
        foreach (var met in hitInfo)
        {
            if (isElementRight && met.Collider.GetComponent<CatchTargetCollider>() != null)
                weakPoint = met;
            else
                body = met;
        }

        if ((weakPoint ?? body) is { } found)
            Shoot(found, weakPoint != null);
        if (!waitForFirstHit)
            damageTimeoutTimer = damageTimeoutSec;
    }

    /// <param name="contactPoint">Where it was hit; the creature's middle without one.</param>
    /// <param name="bodyDamage">For hitting it at all.</param>
    /// <param name="targetBonusDamage">For hitting a weak point.</param>
    /// <param name="damageType">How it is shown, and whether the creature's weakness counts.</param>
    /// <param name="textScaleK">How large the number is.</param>
    public void DoCreatureHit(Vector3? contactPoint, int bodyDamage, int targetBonusDamage, DamageType damageType, float textScaleK)
    {
        if (CurrentStep != StepType.Catch || IsLeft || !targetCreature.IsAlive())
            return;
        var place = contactPoint ?? targetCreature.CalcCreatureCenter();
        switch (CatchParameters.mode)
        {
            case CatchMechanicsMode.UseWeakness:
                HitByWeakness(place, bodyDamage, targetBonusDamage, damageType, textScaleK);
                break;
            case CatchMechanicsMode.UseResistance:
                HitByResistance(place, bodyDamage + targetBonusDamage, damageType, textScaleK, resists: true);
                break;
            default:
                if (CatchParameters.mode != CatchMechanicsMode.Off)
                    Log.LogError($"Unsupported mode {CatchParameters.mode}");
                HitByResistance(place, bodyDamage + targetBonusDamage, damageType, textScaleK, resists: false);
                break;
        }

        targetCreature.DoRecieveDamage();
        if (damageType == DamageType.Critical)
            lastCritTime = Frame.Time;
        else if (damageType == DamageType.Ability)
            lastBombTime = Frame.Time;
        else
            lastDamageTime = Frame.Time;
        if (HpValue < 1)
            CurrentStep = StepType.Win;
    }

    private bool IsRecent(float time) => time > 0 && Frame.Time - time <= targetSizeCheckTimeSec;

    private MagicFx? FxOf(MagicElementsType type) => type switch
    {
        MagicElementsType.Air => airFx,
        MagicElementsType.Water => waterFx,
        MagicElementsType.Fire => fireFx,
        _ => null,
    };

    private void Shoot(RayHit found, bool isWeakPoint)
    {
        var plane = CatchTargetingPlane.S;
        plane.ShootRange = Math.Clamp(found.Distance, ShortestRange, CatchArenaSettings.S.MaxShootRange);
        int usual = IsExorcism ? Profile.CalcExorcismDamage() : Profile.CalcBaseDamage() + Profile.CalcElementsDamage(magicType);
        float variation = usual * CatchParameters.damageVariationPercent * 0.01f;
        int bodyDamage = (int)MathF.Ceiling(usual + (Engine.Luck.NextSingle() * 2 - 1) * variation) + additionalDamage;
        float bonusK = isWeakPoint ? CatchParameters.GetBonusK(numTargetHits) : 0;
        numTargetHits = isWeakPoint ? numTargetHits + 1 : 0;
        bool isCritical = isWeakPoint || IsExorcism;
        SoundManager.S?.PlayStruck(SoundManager.SoundSource.Scene, isCritical ? soundHitWeak : soundHit);
        DoCreatureHit(
            found.Point, bodyDamage, (int)MathF.Ceiling(bonusK * bodyDamage), isCritical ? DamageType.Critical : DamageType.Normal,
            (IsExorcism ? 1 : bonusK) + 1);
        PlayHitFx(CurrentFx, found.Point);
        waitForFirstHit = false;
    }

    private void PlayHitFx(MagicFx? fx, Vector3 place)
    {
        if (fx?.hitFxPrefab == null || fxPool.LockObj(fx.hitFxPrefab) is not { } shown)
            return;
        shown.Node.Position = place + CatchTargetingPlane.S.ShootRay.Direction * hitZOffset;
        shown.Node.LocalScale = new Vector3(fx.hitScale);
        shown.Play(returnToPool: true);
    }

    private void HitByResistance(Vector3 place, int total, DamageType damageType, float textScaleK, bool resists)
    {
        int resistance = resists && damageType == DamageType.Normal ? CreatureParameters!.Catching.GetBodyResist(magicType) : 0;
        if (resistance >= 1)
            total = (int)MathF.Round((1 - resistance * 0.01f) * total);
        else if (damageType == DamageType.Critical)
            SoundManager.S?.Vibrate();
        int applied = TakeHp(total);
        if (applied < 1)
            ShowBlocked(place, textScaleK);
        else
            ShowNumber(resistance >= 1 ? PresetType.CaptureResist : PresetOf(damageType), $"-{applied}", place, textScaleK);
    }

    private void HitByWeakness(Vector3 place, int bodyDamage, int bonus, DamageType damageType, float textScaleK)
    {
        int main = bodyDamage + bonus, extra = 0;
        if (damageType == DamageType.Critical)
            SoundManager.S?.Vibrate();
        else if (CreatureParameters!.Catching.GetWeakness(magicType) is >= 1 and int weakness)
            extra = (int)MathF.Round(weakness * 0.01f * bodyDamage);
        if (TakeHp(main + extra) < 1)
        {
            ShowBlocked(place, textScaleK);
            return;
        }

        ShowNumber(PresetOf(damageType), $"-{Math.Abs(main)}", place, textScaleK);
        if (extra >= 1)
            ShowNumber(PresetType.CaptureNormal, $"-{extra}", place, textScaleK, CatchTargetingPlane.S.GetColor(magicType), isSecond: true);
    }

    private static PresetType PresetOf(DamageType type) => type == DamageType.Critical ? PresetType.CaptureCrit : PresetType.CaptureNormal;

    private void ShowBlocked(Vector3 place, float textScaleK) =>
        ShowNumber(PresetType.CaptureBlocked, Localizer.Get(LocKeys.catchBlockedText), place, textScaleK);

    /// <returns>How much there was to take.</returns>
    private int TakeHp(int damage)
    {
        int applied = Math.Min(damage, HpValue);
        HpValue = Math.Max(0, HpValue - applied);
        return applied;
    }

    /// <summary>Sparks where the beam meets something, the arena included.</summary>
    private void UpdateCollFx()
    {
        if (!isShooting || !Engine.Physics.Raycast(CatchTargetingPlane.S.CrosshairRay, out hit, CatchArenaSettings.S.MaxShootRange))
        {
            ReleaseCollFx();
            return;
        }

        if (collFx == null && CurrentFx?.collFxPrefab is { } template)
        {
            collFx = fxPool.LockObj(template);
            collFx?.Play(returnToPool: true);
        }

        if (collFx == null)
            return;
        collFx.Node.Position = hit.Point;
        collFx.Node.Rotation = Rotation.Look(hit.Normal);
    }

    private void ReleaseCollFx()
    {
        collFx?.StartFadeFx();
        collFx = null;
    }

    private void StopLightning()
    {
        CatchTargetingPlane.S.ClearShootRange();
        ReleaseCollFx();
        UpdateLightningView();
    }

    private void UpdateLightningView()
    {
        bool isReady = CurrentStep == StepType.Catch && !IsLeft, isOn = isReady && CatchTargetingPlane.S.ShootRange > ShortestRange;
        hand.MagicSoundRoot.SetActive(isOn);
        var current = CurrentFx;
        foreach (var fx in new[] { airFx, waterFx, fireFx, exorcismFx })
            fx.SetVisible(isReady && fx == current, isOn);
    }
}
