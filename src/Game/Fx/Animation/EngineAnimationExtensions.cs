namespace OrvikClient.Fx;

public static class EngineAnimationExtensions
{
    public static void RegisterAll(this ClipPlayer? animation, IEnumerable<AnimationClipEx> clips)
    {
        foreach (var clip in clips)
            animation.Register(clip);
    }

    /// <summary>A name that is known already keeps its clip.</summary>
    public static void Register(this ClipPlayer? animation, AnimationClipEx clip)
    {
        if (clip.animClip is { } data)
            animation?.Add(data);
    }

    /// <param name="blendTime">Seconds; at 0 all other clips end at once.</param>
    public static bool Play(this ClipPlayer animation, AnimationClipEx clip, float blendTime, float speed = 1) =>
        clip.animClip != null && animation.CrossFade(clip.Name, Math.Max(0, blendTime), clip.Speed * speed);
}
