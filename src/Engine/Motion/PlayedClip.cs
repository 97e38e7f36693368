using SceneEngine.Models;

namespace SceneEngine;

/// <summary>One running clip of a <see cref="ClipPlayer"/>. A map full of creatures begins several each second, so it is no object of its own.</summary>
internal struct PlayedClip(ClipData clip, float speed, ClipWrap wrap, float fadeSeconds)
{
    /// <summary>Nothing moves in it.</summary>
    private static readonly ClipData Rest = new();

    public ClipData Clip { get; } = clip;

    public float Speed { get; set; } = speed;

    public float Time { get; private set; }

    /// <summary>How much of the pose it has taken over, 0 to 1.</summary>
    public float Weight { get; private set; } = fadeSeconds > 0 ? 0 : 1;

    /// <summary>A clip that ends has ended. One that keeps its last frame goes on holding it.</summary>
    public readonly bool IsOver => wrap == ClipWrap.Once && Time >= Clip.Length;

    public void Advance(float seconds)
    {
        Time += seconds * Speed;
        if (wrap == ClipWrap.Loop && Clip.Length > 0)
            Time = (Time % Clip.Length + Clip.Length) % Clip.Length;
        else
            Time = Math.Clamp(Time, 0, Clip.Length);
        if (Weight < 1)
            Weight = Math.Min(1, Weight + seconds / fadeSeconds);
    }

    public readonly void ApplyTo(ModelPose pose)
    {
        pose.Apply(IsOver ? Rest : Clip, Time, Weight);
    }
}
