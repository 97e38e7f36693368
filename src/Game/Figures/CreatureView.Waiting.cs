using System.Collections;
using static OrvikClient.Data.CreatureViewParameters;

namespace OrvikClient.Figures;

/// <content>Clips that somebody waits for.</content>
public sealed partial class CreatureView
{
    /// <summary>The moments of an ability's clip.</summary>
    public enum AnimEventType
    {
        /// <summary>It takes effect.</summary>
        Event = 0,

        /// <summary>It begins to be seen.</summary>
        FxEvent = 1,
    }

    /// <summary>As a routine: ends with the clip, by the creature's own time; at once when there is no such clip.</summary>
    public IEnumerator PlayAndWaitAsync(string? clip, float speed = 1, bool crossfade = true)
    {
        if (!PlayClip(clip, speed, crossfade))
            yield break;
        var playing = CurrentAnim;
        yield return Timeline.WaitForSeconds(playing!.Length / currentSpeed);
        if (CurrentAnim == playing)
            Forget();
    }

    /// <summary>As a routine: an ability's clip with its two moments. Each comes once, however the clip ends; without a clip both come at once.</summary>
    public IEnumerator PlayAndWaitAsync(AbilityViewData? animData, Action<AnimEventType> onEvent, float speed = 1, bool crossfade = true)
    {
        if (!PlayClip(animData?.anim, speed, crossfade))
        {
            onEvent(AnimEventType.FxEvent);
            onEvent(AnimEventType.Event);
            yield break;
        }

        var playing = CurrentAnim!;
        yield return AbilityMoments.Follow(animData!, playing, currentSpeed, Timeline, onEvent);
        if (CurrentAnim == playing)
            Forget();
    }

    /// <summary>One of the set's clips with one of its sounds; it stays the current one.</summary>
    public async Task PlayAndWaitAsync(RandomSet randomSet, CancellationToken cancel, float speed = 1)
    {
        StopIdle();
        PlaySound(randomSet.sounds);
        if (SelectWithWeight(randomSet.random) is not { } clip || !Play(clip, speed, crossfade: true))
            return;
        var playing = CurrentAnim!;
        try
        {
            await Frame.Delay(playing.Length / currentSpeed, cancel);
        }
        catch
        {
            ResetCurrentAnimation(playing);
            throw;
        }
    }

    /// <summary>Waits for the clip by the creature's own time; being cancelled only ends the waiting.</summary>
    public async Task PlayAndWaitAsync(string? clip, CancellationToken cancel, float speed = 1, bool crossfade = true)
    {
        if (!PlayClip(clip, speed, crossfade))
            return;
        var playing = CurrentAnim;
        float end = Timeline.Time + playing!.Length / currentSpeed;
        while (Timeline.Time < end && !cancel.IsCancellationRequested)
            await Frame.Next();
        if (CurrentAnim == playing)
            Forget();
    }
}
