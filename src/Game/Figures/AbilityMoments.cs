using System.Collections;
using SceneEngine.Models;
using static OrvikClient.Data.CreatureViewParameters;

namespace OrvikClient.Figures;

/// <summary>When an ability's clip takes effect.</summary>
public static class AbilityMoments
{
    private const float Never = -1;

    /// <summary>As a routine that lasts as long as the clip: tells each of the two moments once, however the clip ends.</summary>
    /// <param name="clock">The time that the clip runs by.</param>
    public static IEnumerator Follow(AbilityViewData animData, ClipData clip, float speed, IClock clock, Action<CreatureView.AnimEventType> onEvent)
    {
        float remaining = clip.Length / speed;
        if (animData.freezeTimeSec > 0)
            remaining = Math.Min(animData.freezeTimeSec, remaining);
        float eventTime = TimeOf(animData.eventFrame, Never), fxEventTime = TimeOf(animData.fxEventFrame, eventTime);
        while (remaining > 0)
        {
            yield return null;
            float passed = clock.DeltaTime;
            remaining -= passed;
            Count(ref eventTime, passed, CreatureView.AnimEventType.Event);
            Count(ref fxEventTime, passed, CreatureView.AnimEventType.FxEvent);
        }

        float TimeOf(float frame, float missing) => frame < 0 ? missing : frame / clip.FrameRate / speed;

        void Count(ref float left, float passed, CreatureView.AnimEventType kind)
        {
            if (left < 0)
                return;
            left -= passed;
            if (left > 0 && remaining > 0)
                return;
            left = Never;
            onEvent(kind);
        }
    }
}
