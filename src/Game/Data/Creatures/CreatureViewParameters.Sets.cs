using OrvikClient.Fx;
using SceneEngine.Models;

namespace OrvikClient.Data;

/// <content>Clips that belong together, by their names in the species' model.</content>
public sealed partial class CreatureViewParameters
{
    public interface IAnimationSet
    {
        /// <summary>The clips that are set.</summary>
        IEnumerable<string> AllAnimations();
    }

    public sealed class AnimWeight
    {
        [Names(typeof(ClipData))]
        public string? animation { get; set; }

        public float weight { get; set; } = 1;

        /// <summary>In hundredths, for draws in whole numbers.</summary>
        public int Weight => (int)MathF.Ceiling(weight * 100);
    }

    /// <summary>One clip that goes on, now and then broken by another.</summary>
    public class RandomIdleSet : IAnimationSet
    {
        [Names(typeof(ClipData))]
        public string? idle { get; set; }

        /// <summary>Seconds until the next other clip.</summary>
        public RangeF idleTime { get; set; } = new(10, 30);

        public AnimWeight[] random { get; set; } = [];

        /// <summary>One of them sounds with the clip.</summary>
        [Names(typeof(AudioClip))]
        public string[] sounds { get; set; } = [];

        public virtual IEnumerable<string> AllAnimations() => Set([idle, .. Clips(random)]);
    }

    /// <summary>Any of some clips.</summary>
    public abstract class RandomSet : IAnimationSet
    {
        public AnimWeight[] random { get; set; } = [];

        /// <summary>One of them sounds with the clip.</summary>
        [Names(typeof(AudioClip))]
        public string[] sounds { get; set; } = [];

        public IEnumerable<string> AllAnimations() => Set(Clips(random));
    }

    public sealed class MapZoomAnimations : RandomIdleSet
    {
        [Names(typeof(ClipData))]
        public string? activation { get; set; }

        public override IEnumerable<string> AllAnimations() => Set([activation]).Concat(base.AllAnimations());
    }

    public sealed class PreviewAnimations : RandomIdleSet
    {
        [Names(typeof(ClipData))]
        public string? activation { get; set; }

        /// <summary>When it is tapped.</summary>
        public AnimWeight[] randomClick { get; set; } = [];

        public override IEnumerable<string> AllAnimations() => Set([activation, .. Clips(randomClick)]).Concat(base.AllAnimations());
    }

    public sealed class CatchIdle : RandomIdleSet;

    public sealed class CatchSimulateAttack : RandomSet;

    public sealed class CatchJump : RandomSet;

    public sealed class CatchCompleted : RandomSet;

    public sealed class CatchAttackFailed : RandomSet;

    public sealed class CatchMoving : RandomSet
    {
        /// <summary>How fast the clip runs at the usual speed.</summary>
        public float normalK { get; set; } = 1;

        public float speedUpK { get; set; } = 2;
    }

    public sealed class CatchAttackPlayer : IAnimationSet
    {
        [Names(typeof(ClipData))]
        public string? anim { get; set; }

        /// <summary>The frame in which the blow lands.</summary>
        public float eventFrame { get; set; }

        /// <summary>One of them sounds with the clip.</summary>
        [Names(typeof(AudioClip))]
        public string[] sounds { get; set; } = [];

        public IEnumerable<string> AllAnimations() => Set([anim]);
    }

    public sealed class AbilityViewData : IAnimationSet
    {
        [Names(typeof(ClipData))]
        public string? anim { get; set; }

        /// <summary>The frame in which it takes effect.</summary>
        public float eventFrame { get; set; }

        /// <summary>The frame in which it begins to be seen; below 0 together with the effect.</summary>
        public float fxEventFrame { get; set; }

        public float freezeTimeSec { get; set; }

        [Names(typeof(ComplexFxParams))]
        public string? fx { get; set; }

        /// <summary>Which of the view's fire points it starts from.</summary>
        public int refPointIndex { get; set; }

        [Names(typeof(Sprite))]
        public string? icon { get; set; }

        public IEnumerable<string> AllAnimations() => Set([anim]);
    }

    private static IEnumerable<string?> Clips(AnimWeight[] choices) => choices.Select(x => x.animation);

    private static IEnumerable<string> Set(IEnumerable<string?> clips) => clips.Where(x => !string.IsNullOrEmpty(x))!;
}
