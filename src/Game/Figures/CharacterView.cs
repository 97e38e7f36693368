using System.Collections;
using OrvikClient.Fx;
using OrvikClient.Helpers;
using SceneEngine.Models;

namespace OrvikClient.Figures;

/// <summary>The model of a person: the player's own one, those he can choose, duelists, and whoever gives or takes contracts.</summary>
public sealed class CharacterView : Component, ICharacterRotation
{
    private const float blendSpeed = 0.3f;
    private const float NoTime = -1;

    /// <summary>What the player's wand is made of; other models have their own things in their hands.</summary>
    private static readonly string[] WandParts = ["wand", "spark"];

    private static readonly LogCat Log = new("Map");

    private readonly string animationIdle = "Idle";
    private readonly string animationWalk = "Walk";
    private readonly string animationCast = "Cast";
    private readonly string animationJump = "Jump";

    /// <summary>What dimmed colours are multiplied with.</summary>
    private readonly Color fadeColor = new(0.5f, 0.5f, 0.5f);

    private readonly ParticleFx? spellFx;

    /// <summary>Seconds from the start of a cast to its effect.</summary>
    private readonly float spellFxStartTime;

    [NotCopied]
    private readonly List<(Material Material, Color Color)> materialsWithColors = [];

    private ModelRenderer model;
    private ClipPlayer animator;
    private IReadOnlyList<Renderer> renderers;

    [NotCopied]
    private string? playing;

    private float walkTimeout = NoTime;
    private float castTimeout = NoTime;

    public bool ExternalRotationEnabled { get; set; } = true;

    public bool IsIdle => IsPlaying(animationIdle);

    public bool IsWalking => IsPlaying(animationWalk);

    /// <summary>Where the pet stands.</summary>
    public Node GroundPetPoint => model.PointNode(PointNames.PetOnGround);

    public Node StoneWorldPetPoint => model.PointNode(PointNames.PetInStoneWorld);

    /// <summary>How fast the legs go; 1 is the clip's own speed.</summary>
    public float WalkSpeed
    {
        set
        {
            if (IsWalking)
                animator.Speed = value;
        }
    }

    public void StartIdleAnimation() => Play(animationIdle);

    /// <param name="walkTimeout">Seconds until it stands again by itself; at 0 it walks on.</param>
    public void StartWalkAnimation(float walkTimeout)
    {
        if (walkTimeout > 0)
            this.walkTimeout = walkTimeout;
        Play(animationWalk);
    }

    public void StopWalkAnimation()
    {
        walkTimeout = NoTime;
        Play(animationIdle);
    }

    /// <summary>It walks on for so long.</summary>
    public void UpdateWalkTimeout(float walkTimeout)
    {
        if (IsWalking)
            this.walkTimeout = walkTimeout;
    }

    /// <returns>Seconds that the cast lasts, or what is left of the one that runs.</returns>
    public float StartCastAnimation(bool withFx)
    {
        if (castTimeout > 0)
            return castTimeout;
        walkTimeout = NoTime;
        if (withFx)
            StartRoutine(PlaySpellAnimation());
        return castTimeout = Play(animationCast);
    }

    public void StartJumpAnimation() => Play(animationJump, crossfade: false);

    public void SetVisibleMagicWand(bool v)
    {
        model.HiddenParts.RemoveAll(WandParts.Contains);
        if (!v)
            model.HiddenParts.AddRange(WandParts);
    }

    public void SetShadowsEnabled(bool v)
    {
        foreach (var renderer in renderers)
            (renderer.CastsShadows, renderer.ReceivesShadows) = (v, v);
    }

    /// <param name="fadePower">0 for its own colours, 1 for the dimmest.</param>
    public void UpdateFadeColor(float fadePower)
    {
        if (materialsWithColors.Count == 0)
        {
            foreach (var material in renderers.Where(x => x.Owner.ActiveInHierarchy).SelectMany(x => x.Materials))
                materialsWithColors.Add((material, material.Color));
        }

        foreach (var (material, color) in materialsWithColors)
            material.Color = Color.Lerp(color, color * fadeColor, fadePower);
    }

    protected override void OnCreate()
    {
        model = Owner.GetExistingComponent<ModelRenderer>()!;
        animator = Owner.GetExistingComponent<ClipPlayer>()!;
        renderers = Owner.GetComponentsInChildren<Renderer>(includeInactive: true);
        animator.AlwaysAnimates = true;
    }

    protected override void OnEnable() => Play(walkTimeout > 0 ? animationWalk : animationIdle);

    protected override void OnUpdate()
    {
        if (HasPassed(ref walkTimeout) && IsWalking)
            Play(animationIdle);
        if (HasPassed(ref castTimeout))
            Play(walkTimeout > 0 ? animationWalk : animationIdle);
    }

    private static bool HasPassed(ref float timer)
    {
        if (timer <= 0)
            return false;
        timer -= Frame.Delta;
        if (timer > 0)
            return false;
        timer = NoTime;
        return true;
    }

    private bool IsPlaying(string clip) => playing == clip && animator.IsPlaying;

    /// <summary>The first clip begins at once: there is no pose yet to fade from.</summary>
    private float Play(string clip, bool crossfade = true)
    {
        if (animator.Find(clip) is not { } data)
        {
            Log.LogError($"{Owner.Name}: Animation is null!");
            return 0;
        }

        animator.CrossFade(clip, crossfade && playing != null ? blendSpeed : 0);
        playing = clip;
        return data.Length;
    }

    private IEnumerator PlaySpellAnimation()
    {
        yield return Wait.Seconds(spellFxStartTime);
        var hand = model.PointNode(PointNames.Fire);
        ParticleFx.FireAndForget(spellFx, hand, hand.Position, hand.Rotation);
    }
}
