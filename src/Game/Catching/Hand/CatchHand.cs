using OrvikClient.Data;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Catching;

/// <summary>
/// The player's hand before the camera, with the wand or amulet in it. It changes the wand's element out of sight, trembles while the player
/// shoots, and puts the wand away to throw bombs. One movement at a time: what is asked meanwhile waits, and only the last of it counts.
/// </summary>
public sealed class CatchHand : Component
{
    private const string commonGlovePrefabName = "GloveDefault";
    private const string commonWandPrefabName = "MagicWandCommon";
    private const string exorcismAmuletPrefabName = "ExorcismAmulet";

    /// <summary>Out of the picture.</summary>
    private const float SinkDepth = 0.5f;
    private const float SinkSeconds = 0.4f;

    private static readonly AnimationSet wand = new("Wand");
    private static readonly AnimationSet fireball = new("Fireball");
    private static readonly AnimationSet exorcism = new("Exorcism");

    private readonly Node gloveRef;
    private readonly SceneObject? amuletGlowPrefab;
    private readonly AudioSource airSound;
    private readonly AudioSource waterSound;
    private readonly AudioSource fireSound;
    private readonly AudioSource exorcismSound;
    private readonly MagicWandSFX magicSound;
    private readonly Vector3 strengthForCatching = new(0.008f, 0.008f, 0.004f);
    private readonly Vector3 strengthForExorcism = new(0.01f, 0.01f, 0.004f);
    private readonly int vibrato = 15;

    private CancellationTokenSource moving = new();
    private Vector3 lastPos;
    private MagicObjectType magicObjectType;
    private MagicElementsType displayType;
    private MagicElementsType? switchQueue;
    [NotCopied]
    private MagicWand? magicWand;

    [NotCopied]
    private CatchGlove glove;

    /// <summary>It changes the wand or throws.</summary>
    public bool IsAnimating { get; private set; }

    public SceneObject MagicSoundRoot => magicSound.Owner;

    public Node? RefBulletStart => magicWand?.RefBulletStart;

    public Node? RefShootFx => magicWand?.RefShootFx;

    public Node RefAbilityFx => glove.AbilityRefPoint;

    private AnimationSet Holding => magicObjectType == MagicObjectType.ExorcismAmulet ? exorcism : wand;

    /// <summary>Puts on the glove.</summary>
    public void Create()
    {
        lastPos = Node.LocalPosition;
        string? chosen = Client.S?.Profile.GetGloveData()?.PrefabName;
        var template = (chosen == null ? null : GlobalSettings.S.LoadCatchGlove(chosen)) ?? GlobalSettings.S.LoadCatchGlove(commonGlovePrefabName);
        glove = template!.Instantiate(gloveRef).GetComponent<CatchGlove>()!;
        glove.ResetPRS();
        magicSound.Owner.SetActive(false);
    }

    /// <summary>Takes the wand or the amulet.</summary>
    public void Init(MagicObjectType type)
    {
        magicObjectType = type;
        CatchManager.S.OnMagicTypeChanged += S_OnMagicTypeChanged;
        if (type == MagicObjectType.MagicWandForPowerMeter)
            return;
        bool isWand = type == MagicObjectType.MagicWand;
        string? chosen = isWand ? Client.S?.Profile.GetWandData()?.PrefabName : exorcismAmuletPrefabName;
        var template = (chosen == null ? null : GlobalSettings.S.LoadMagicWand(chosen)) ?? GlobalSettings.S.LoadMagicWand(commonWandPrefabName);
        magicWand = template!.Instantiate(glove.MagicWandRefPoint).GetComponent<MagicWand>()!;
        magicWand.ResetPRS();
        if (type == MagicObjectType.ExorcismAmulet)
            amuletGlowPrefab?.Instantiate(magicWand.RefShootFx).SetActive(true);
        magicSound.Sensor = magicWand.Sensor;
        SetState(isWand ? CatchManager.S.MagicType : MagicElementsType.None, animate: false);
    }

    /// <param name="type">The element that the wand shows.</param>
    /// <param name="animate">Changes it out of sight, after whatever the hand is doing.</param>
    public void SetState(MagicElementsType type, bool animate)
    {
        if (!animate)
        {
            (switchQueue, IsAnimating) = (null, false);
            SetWandState(type);
        }
        else if (type != displayType)
        {
            if (IsAnimating)
                switchQueue = type;
            else
                AnimateChangeAsync(type, CatchManager.S.ExitCT).RunInParrallel(configureAwait: true);
        }
    }

    public void S_OnMagicTypeChanged(MagicElementsType type)
    {
        if (Owner.ActiveInHierarchy)
            SetState(type, animate: true);
    }

    /// <summary>Puts the wand away, throws, and takes it again.</summary>
    /// <param name="doAttack">The bomb leaves the hand.</param>
    /// <param name="ct">The catch is over.</param>
    public Task MakeFireballAttackAsync(Action? doAttack, CancellationToken ct) => MakeAttackAsync(
        async moving =>
        {
            await PlayAndWaitAsync(fireball.Show, 1, moving);
            doAttack?.Invoke();
            await PlayAndWaitAsync(fireball.Idle, 1, moving);
            await PlayAndWaitAsync(fireball.Hide, 1, moving);
        },
        ct);

    /// <summary>The catch is over: it sinks out of the picture.</summary>
    public void PutAway()
    {
        moving.Cancel();
        IsAnimating = true;
        glove.AnimPlayer.Play(Holding.Hide);
        gloveRef.MoveTo(gloveRef.LocalPosition - Vector3.UnitY * SinkDepth, SinkSeconds).Eased(Ease.InCubic);
    }

    public async Task PlayAndWaitAsync(string clip, float speed, CancellationToken ct)
    {
        ct.ThrowIfCancellationRequested();
        if (glove.AnimPlayer.Play(clip, speed))
            await Frame.Delay(glove.AnimPlayer.Find(clip)!.Length / speed, ct);
    }

    /// <summary>The beam's sound; that of the amulet has no element.</summary>
    public AudioSource GetSoundPlayer(MagicElementsType type) => type switch
    {
        MagicElementsType.Air => airSound,
        MagicElementsType.Water => waterSound,
        MagicElementsType.Fire => fireSound,
        _ => exorcismSound,
    };

    protected override void OnUpdate()
    {
        if (!IsAnimating && switchQueue is { } next)
        {
            switchQueue = null;
            SetState(next, animate: true);
        }

        if (!IsAnimating && CatchManager.S.IsShooting)
            Tremble();
        else
            Rest();
    }

    protected override void OnDestroy()
    {
        Tween.Kill(this);
        if (CatchManager.S is { } catching)
            catching.OnMagicTypeChanged -= S_OnMagicTypeChanged;
    }

    private Task AnimateChangeAsync(MagicElementsType type, CancellationToken ct)
    {
        displayType = type;
        return MoveAsync(null, ct);
    }

    private Task MakeAttackAsync(Func<CancellationToken, Task> attack, CancellationToken ct)
    {
        if (switchQueue is { } next)
            (displayType, switchQueue) = (next, null);
        SetWandState(displayType);
        return MoveAsync(attack, ct);
    }

    /// <summary>Puts away what it holds and takes it again. A new movement ends the one that runs.</summary>
    /// <param name="attack">What it does with the empty hand.</param>
    /// <param name="ct">The catch is over.</param>
    private async Task MoveAsync(Func<CancellationToken, Task>? attack, CancellationToken ct)
    {
        moving.Cancel();
        var mine = moving = CancellationTokenSource.CreateLinkedTokenSource(ct);
        IsAnimating = true;
        try
        {
            if (magicWand is not { Owner.ActiveSelf: false })
                await PlayAndWaitAsync(Holding.Hide, 1, mine.Token);
            if (attack != null)
            {
                magicWand?.Owner.SetActive(false);
                await attack(mine.Token);
            }

            ApplyWandSwitch();
            await PlayAndWaitAsync(Holding.Show, 1, mine.Token);
        }
        finally
        {
            if (moving == mine)
                Settle();
        }
    }

    private void Settle()
    {
        IsAnimating = false;
        if (!this.IsAlive())
            return;
        magicWand?.Owner.SetActive(true);
        SetWandState(displayType);
    }

    private void SetWandState(MagicElementsType type)
    {
        displayType = type;
        magicWand?.UpdateMaterial(type);
        glove.AnimPlayer.Play(Holding.Idle);
    }

    private void ApplyWandSwitch()
    {
        magicWand?.Owner.SetActive(true);
        if (switchQueue is { } next)
            (displayType, switchQueue) = (next, null);
        magicWand?.UpdateMaterial(displayType);
    }

    private void Tremble()
    {
        var catching = CatchManager.S;
        if (!Tween.IsRunning(this))
            Node.Shake(catching.Desc!.cType.IsExorcism() ? strengthForExorcism : strengthForCatching, catching.CatchTimer, vibrato, fades: false);
    }

    private void Rest()
    {
        if (!Tween.IsRunning(this))
            return;
        Tween.Kill(this);
        Node.LocalPosition = lastPos;
    }

    /// <summary>The clips of one thing that the hand does, by the names that all gloves share.</summary>
    private sealed record AnimationSet(string Name)
    {
        public string Show { get; } = Name + "Show";

        public string Idle { get; } = Name + "Idle";

        public string Hide { get; } = Name + "Hide";
    }
}
