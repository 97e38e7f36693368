namespace OrvikClient.Fx;

/// <summary>
/// A flickering arc with branches, from its node to an object or in a direction until it meets something. It is there while its object is active.
/// </summary>
public sealed class lightning_bolt : Component
{
    private const float NoTime = -1;

    /// <summary>With no branch on the screen or none wanted.</summary>
    private const float NeverBranches = 99999;

    private readonly quality_type quality_level = quality_type.fast;
    private readonly int target_layers = Layers.Everything;
    private readonly int fork_limit = 100;
    private readonly float forkScale = 1;
    private readonly float flicker;
    private readonly float flicker_speed = 5;
    private readonly float animation_speed = 5;
    private readonly float direction_noise;
    private readonly float forkedness = 0.1f;
    private readonly float spread;
    private readonly float light_intensity_ratio = 1;

    /// <summary>The ribbons that lie over each other, from the broadest to the finest.</summary>
    private readonly Color[] colors = [Color.White];

    /// <summary>Of the ribbons, in shares of the arc's.</summary>
    private readonly float[] widths = [1];

    [NotCopied]
    private LightningForkPool forks;

    [NotCopied]
    private lightning_fork root_fork;

    [NotCopied]
    private Light? bolt_light;

    private SceneObject? target_obj;
    private float selfDestroyTimer = NoTime;

    public float base_width { get; set; } = 0.4f;

    /// <summary>The share of the arc that is drawn, from its source.</summary>
    public float draw_portion { get; set; } = 1;

    /// <summary>With one it stands still while that is paused; and it destroys itself by its time.</summary>
    [NotCopied]
    public TimeProvider? Timeline { get; set; }

    internal lightning_quality Quality => lightning_quality.Of(quality_level);

    internal int TargetLayers => target_layers;

    internal float ForkScale => forkScale;

    internal float AnimationSpeed => animation_speed;

    internal float Spread => spread;

    internal IReadOnlyList<Color> Colors => colors;

    internal IReadOnlyList<float> Widths => widths;

    /// <summary>Branches stand at least so far apart, in units along the arc.</summary>
    internal float MinBoltLength { get; private set; }

    internal bool MayFork => forks.TakenCount < fork_limit;

    internal Camera? CameraMain => Engine.Stage.MainCamera;

    public void set_target_obj(SceneObject? obj)
    {
        if (obj == null)
            DebugEx.DefaultLog.LogError("Lightning Error: Target object must be non-null and have a collider.");
        else
            target_obj = obj;
    }

    /// <summary>Aims in a direction instead of at an object.</summary>
    public void set_manual_target_direction(Vector3 dir, float length)
    {
        target_obj = null;
        Node.Rotation = Rotation.Look(dir);
        Node.LocalScale = Node.LocalScale with { X = length };
    }

    public void SetSelfDestroy(float limitLifeTime) => selfDestroyTimer = limitLifeTime;

    internal lightning_fork TakeFork() => forks.get_obj();

    internal void DropFork(lightning_fork fork) => forks.drop_obj(fork);

    protected override void OnCreate()
    {
        forks = new LightningForkPool(this);
        root_fork = forks.get_obj();
    }

    protected override void OnUpdate()
    {
        if (selfDestroyTimer <= 0)
            return;
        selfDestroyTimer -= Timeline?.DeltaTime ?? Frame.Delta;
        if (selfDestroyTimer > 0)
            return;
        selfDestroyTimer = NoTime;
        Tween.Kill(this);
        Owner.Destroy();
    }

    protected override void OnLateUpdate()
    {
        if (Timeline is { IsPaused: true } || CameraMain is not { } camera)
            return;
        root_fork.SetSource(Node.Position, Node.Forward, Node.Parent?.Owner.GetComponent<Collider>());
        if (target_obj.IsAlive())
            root_fork.set_target_obj(target_obj);
        else
            root_fork.set_target_dir(Vector3.Lerp(Node.Forward, root_fork.Wander(111), direction_noise), Node.LocalScale.X);
        root_fork.SetPath();
        float seen = root_fork.total_length_on_camera(camera), length = root_fork.Length;
        MinBoltLength = seen > 0 && forkedness > 0
            ? Math.Max(MathF.Pow(seen, 0.25f) * 5, seen * 0.05f) / forkedness / seen * length
            : NeverBranches;
        root_fork.Width = base_width + util.get_noise4(root_fork.random_seed, flicker_speed) * flicker;
        root_fork.DrawPortion(root_fork.PlaceAt(draw_portion * length));
        root_fork.refresh_child_forks();
        root_fork.refresh_fork_lines(camera);
        if (GlobalGpuSettingsController.Quality == EQualitySettingsPreset.High)
            UpdateLight();
    }

    /// <summary>The arc lights up what is around its middle.</summary>
    private void UpdateLight()
    {
        float intensity = light_intensity_ratio * root_fork.Width * draw_portion;
        if (intensity > 0 && bolt_light == null)
        {
            bolt_light = new SceneObject("lightning bolt light", Node) { Layer = Owner.Layer }.AddComponent<Light>();
            (bolt_light.IsLamp, bolt_light.Color) = (true, colors[colors.Length / 2]);
        }

        bolt_light?.Owner.SetActive(intensity > 0);
        if (intensity <= 0 || bolt_light == null)
            return;
        (bolt_light.Intensity, bolt_light.Reach) = (intensity, 2 * Vector3.Distance(root_fork.target_center, Node.Position));
        bolt_light.Node.Position = root_fork.fork_noisy_center();
    }
}
