using OrvikClient.Battle;
using OrvikClient.Data;
using OrvikClient.Fx;
using OrvikClient.Helpers;
using SceneEngine.Models;

namespace OrvikClient.Figures;

/// <summary>
/// A creature of any species, wherever one is shown: on the map, in previews, catches and battles. Whoever spawns it says how closely it is
/// looked at and which clock it lives by, and then starts an idle.
/// </summary>
public sealed partial class CreatureView : Component, IBattleCreatureView
{
    /// <summary>Sizes at which as many particles as usual come from a body.</summary>
    private const float UsualSize = 0.5f;

    private const float SmallestSize = 0.1f;

    /// <summary>Played when the creature is caught.</summary>
    private readonly ParticleFx? finalCatchingFXPrefab;

    [NotCopied]
    private Node[]? fireRef;

    /// <summary>Something that was thrown at it or shot has met it.</summary>
    [field: NotCopied]
    public event Action? OnFxHit;

    public ParticleFx? FinalCatchingFXPrefab => finalCatchingFXPrefab;

    /// <summary>What it was spawned with.</summary>
    [NotCopied]
    public CreatureParams? Parameters { get; set; }

    [NotCopied]
    public ModelRenderer FxMesh { get; private set; }

    /// <summary>All that is drawn of it.</summary>
    [NotCopied]
    public IReadOnlyList<Renderer> Renderers { get; private set; } = [];

    /// <summary>The creature's own time; with a <see cref="TimeController"/> it pauses with the scene.</summary>
    [NotCopied]
    public Fx.TimeProvider Timeline { get; private set; }

    public IUpdateController? TimeController
    {
        set => Timeline.Controller = value;
    }

    /// <summary>Above the head: bars and names.</summary>
    public Node RefProgressBar => FxMesh.PointNode(PointNames.Top);

    /// <summary>What a camera looks at.</summary>
    public Node RefCameraPoint => FxMesh.PointNode(PointNames.Camera);

    /// <summary>Where attacks and throws aim.</summary>
    public Node TargetRef => FxMesh.PointNode(PointNames.Target);

    /// <summary>Where its own attacks start.</summary>
    public Node[] FireRef => fireRef ??= [.. (FxMesh.Model?.Points ?? [])
        .Where(x => x.Name.StartsWith(PointNames.Fire, StringComparison.Ordinal))
        .Select(x => FxMesh.PointNode(x.Name))
        .DefaultIfEmpty(Node)];

    public void DoFxHit() => OnFxHit?.Invoke();

    /// <summary>One among many.</summary>
    public void SetSimpleView(bool allowShadowsCasting) => SetShadowsEnabled(receiveShadows: false, allowShadowsCasting);

    /// <summary>Seen from close by.</summary>
    public void SetDetailView() => SetShadowsEnabled(receiveShadows: true, castShadows: true);

    public void SetShadowsEnabled(bool receiveShadows, bool castShadows)
    {
        foreach (var renderer in Renderers)
            (renderer.ReceivesShadows, renderer.CastsShadows) = (receiveShadows, castShadows);
    }

    /// <summary>It moves also where no camera sees it.</summary>
    public void SetAlwaysAnimate(bool isAlways) => player.AlwaysAnimates = isAlways;

    /// <summary>Dissolves everything that can be seen of it, and tells when all of it has gone.</summary>
    public void PlayFxOnMesh(DissolveMeshFx? template, Action? onComplete = null)
    {
        Renderer[] seen = template.IsAlive() ? [.. Renderers.Where(x => x.IsActive)] : [];
        int left = seen.Length;
        if (left == 0)
        {
            onComplete?.Invoke();
            return;
        }

        foreach (var renderer in seen)
        {
            var fx = template!.Instantiate(Node);
            (fx.Node.LocalPosition, fx.Node.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
            fx.Owner.Name = renderer.Owner.Name;
            fx.Renderer = renderer;
            fx.OnCompleted += CountDown;
            bool isBody = renderer == FxMesh;
            fx.Play(isBody ? MathF.Sqrt(renderer.Node.WorldScale.X) : 0, isBody ? RateFor(renderer) : 0);
        }

        void CountDown()
        {
            if (--left == 0)
                onComplete?.Invoke();
        }
    }

    protected override void OnCreate()
    {
        AnimStarter = this;
        FxMesh = Owner.GetExistingComponent<ModelRenderer>()!;
        player = Owner.GetExistingComponent<ClipPlayer>()!;
        Renderers = Owner.GetComponentsInChildren<Renderer>(includeInactive: true);
        Timeline = Owner.AddComponent<Fx.TimeProvider>();
        player.Clock = Timeline;
    }

    private static float RateFor(Renderer renderer) =>
        2 * MathF.Log(Math.Max(SmallestSize, (renderer.Bounds.Size / 2).Length()) / UsualSize);
}
