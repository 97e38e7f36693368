using System.Runtime.InteropServices;
using SceneEngine.Models;

namespace SceneEngine;

/// <summary>
/// Moves the model of the <see cref="ModelRenderer"/> on the same object by clips. The model's own clips are known by their names, others
/// can be added. The lengths and event moments of clips can be read without playing them.
/// </summary>
public sealed class ClipPlayer : Component
{
    private readonly Dictionary<string, ClipData> added = new(StringComparer.Ordinal);

    /// <summary>From the oldest, which is still seen through the newer ones, to the current one.</summary>
    [NotCopied]
    private readonly List<PlayedClip> played = [];

    private ModelRenderer? shown;

    /// <summary>Begins by itself when the object appears.</summary>
    public string? DefaultClip { get; set; }

    /// <summary>Moves the bones also while no camera sees them.</summary>
    public bool AlwaysAnimates { get; set; }

    /// <summary>The clock it runs by; the frame's own without one.</summary>
    [NotCopied]
    public IClock? Clock { get; set; }

    /// <summary>How fast the current clip runs; 0 freezes the pose.</summary>
    public float Speed
    {
        get => played is [.., var current] ? current.Speed : 1;
        set
        {
            if (played.Count > 0)
                CollectionsMarshal.AsSpan(played)[^1].Speed = value;
        }
    }

    /// <summary>The clip that is running; none when the last one has ended.</summary>
    public ClipData? Current => played is [.., { IsOver: false } current] ? current.Clip : null;

    /// <summary>Seconds into the current clip.</summary>
    public float Time => played is [.., var current] ? current.Time : 0;

    public bool IsPlaying => Current != null;

    /// <summary>Makes a clip known under a name; a name that is known already keeps its clip.</summary>
    public void Add(ClipData clip, string? name = null)
    {
        if (Find(name ?? clip.Name) == null)
            added[name ?? clip.Name] = clip;
    }

    /// <summary>The clip of a name, or none.</summary>
    public ClipData? Find(string name) => added.GetValueOrDefault(name) ?? Renderer?.Model?.FindClip(name);

    /// <summary>Plays a clip from its beginning and ends all others at once. False when the name is unknown.</summary>
    public bool Play(string name, float speed = 1) => CrossFade(name, 0, speed);

    /// <summary>Plays a clip from its beginning, blending from the present pose within some seconds.</summary>
    public bool CrossFade(string name, float seconds, float speed = 1)
    {
        if (Find(name) is not { } clip)
            return false;
        Play(clip, seconds, speed);
        return true;
    }

    public void Play(ClipData clip, float fadeSeconds = 0, float speed = 1, ClipWrap? wrap = null)
    {
        if (fadeSeconds <= 0)
            played.Clear();
        played.Add(new PlayedClip(clip, speed, wrap ?? clip.Wrap, played.Count == 0 ? 0 : fadeSeconds));
    }

    /// <summary>Ends all clips; the model stands at rest.</summary>
    public void Stop()
    {
        played.Clear();
        UpdatePose();
    }

    protected internal override void OnEnable()
    {
        if (DefaultClip is { } name && played.Count == 0 && !Play(name))
            SceneEngine.Engine.Log.LogWarning($"{this}: there is no clip '{name}'");
    }

    internal override void Animate()
    {
        if (played.Count == 0)
            return;
        float seconds = (Clock ?? Frame).DeltaTime;
        foreach (ref var clip in CollectionsMarshal.AsSpan(played))
            clip.Advance(seconds);
        int covered = played.FindLastIndex(static x => x.Weight >= 1);
        if (covered > 0)
            played.RemoveRange(0, covered);
        if (AlwaysAnimates || Renderer is { IsOnScreen: true })
            UpdatePose();
    }

    private ModelRenderer? Renderer => shown ??= Owner.GetComponent<ModelRenderer>();

    private void UpdatePose()
    {
        if (Renderer?.Pose is not { } pose)
            return;
        pose.Reset();
        foreach (var clip in played)
            clip.ApplyTo(pose);
        Renderer.UpdatePose();
    }
}
