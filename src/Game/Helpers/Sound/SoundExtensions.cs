namespace OrvikClient.Helpers;

/// <summary>Sounds on objects that have no player of their own yet.</summary>
public static class SoundExtensions
{
    /// <summary>One of the clips, each as likely, on top of what the source plays.</summary>
    public static void PlayOneShot(this AudioSource source, IList<AudioClip>? clips)
    {
        if (clips.RandomItem(Engine.Current.Luck) is { } clip)
            source.PlayOneShot(clip);
    }

    /// <summary>Plays a clip on the object, and leaves it alone when it is playing already; no clip means silence.</summary>
    public static void PlayLoopedSound2D(this SceneObject obj, AudioClip? clip, bool isLooped = true)
    {
        if (clip == null)
        {
            obj.StopLoopedSound2D();
            return;
        }

        var source = obj.GetOrAddComponent<AudioSource>();
        if (source.IsPlaying && source.Clip == clip)
            return;
        (source.Loop, source.Clip) = (isLooped, clip);
        source.Play();
    }

    public static void PlayLoopedSound2D(this Component component, AudioClip? clip, bool isLooped = true) =>
        component.Owner.PlayLoopedSound2D(clip, isLooped);

    public static void StopLoopedSound2D(this SceneObject obj)
    {
        if (!obj.TryGetComponent<AudioSource>(out var source) || !source.IsPlaying)
            return;
        source.Stop();
        source.Clip = null;
    }

    public static void StopLoopedSound2D(this Component component) => component.Owner.StopLoopedSound2D();
}
