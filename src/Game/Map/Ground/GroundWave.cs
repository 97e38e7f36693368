using OrvikClient.Data;
using OrvikClient.Helpers;

namespace OrvikClient.Map;

/// <summary>One ring that spreads over the ground and fades, again and again or a number of times.</summary>
/// <param name="view">Its looks and times.</param>
/// <param name="overlaps">The next one starts by the clock, whether or not this one has ended.</param>
internal sealed class GroundWave(MapClickPreset.WaveViewSettings view, bool overlaps)
{
    private const float Nothing = 0.01f;

    private float delayTimer = view.startDelaySec;
    private float periodTimer = -1;
    private float waveTimer = -1;
    private float waveSize;
    private int remainCount = overlaps || view.iterationCount < 1 ? -1 : view.iterationCount - 1;

    /// <summary>It runs, or will run again.</summary>
    public bool IsActive => delayTimer >= 0 || waveTimer > 0 || periodTimer >= 0;

    /// <summary>True when it looks different from before.</summary>
    public bool Update(float seconds)
    {
        if (delayTimer >= 0)
        {
            delayTimer -= seconds;
            if (delayTimer <= 0)
                (delayTimer, periodTimer, waveTimer) = (-1, view.restartPeriodSec, view.animTimeSec);
        }
        else if (periodTimer >= 0 && (overlaps || waveTimer < 0))
        {
            periodTimer -= seconds;
            if (remainCount < 0 && !overlaps)
                Restart(seconds);
            else if (periodTimer <= 0 && remainCount != 0)
                Restart(seconds);
        }

        if (waveTimer <= 0)
            return false;
        waveTimer -= seconds;
        if (waveTimer <= 0)
            waveTimer = -1;
        waveSize = Easing.Value(view.sizeAnim, 0, view.endSizeK, 1 - Math.Clamp(waveTimer / view.animTimeSec, 0, 1));
        return true;
    }

    public void Draw(MapRenderLayer layer, Vector3 center, float baseRadius, int sides)
    {
        float radius = baseRadius * waveSize;
        if (radius <= Nothing || waveTimer <= 0)
            return;
        float life = waveSize <= 1 ? waveSize : 1 - (waveSize - 1) / (view.endSizeK - 1);
        float alpha = Easing.Value(view.alphaFadeAnim, life);
        layer.BuildCircle(
            center, Math.Max(0, radius - view.circleWidth), radius, sides, view.borderWidth, view.centerColor.MulA(alpha), view.bgColor.MulA(alpha),
            view.borderColor.MulA(alpha), fadeFromCenter: false);
    }

    private void Restart(float seconds)
    {
        if (remainCount > 0)
            remainCount--;
        periodTimer = remainCount == 0 ? -1 : view.restartPeriodSec;
        waveTimer = view.animTimeSec + seconds;
    }
}
