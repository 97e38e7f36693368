namespace OrvikClient.Helpers;

/// <summary>A number that moves evenly to a target, by speed or by time, and tells when it has just arrived.</summary>
public sealed class EnvelopeF
{
    private bool bJustFinished;
    private float tChangeSpeed;
    private float tDesiredValue;
    private float tFadeLeft;
    private float tOverFade;
    private float tValue;

    public EnvelopeF()
    {
    }

    public EnvelopeF(float val) => tValue = tDesiredValue = val;

    public float Get() => tValue;

    public int GetCeilInt() => (int)MathF.Ceiling(tValue);

    public int GetFloorInt() => (int)MathF.Floor(tValue);

    public float GetDesired() => tDesiredValue;

    /// <summary>How many seconds of the step that arrived lay behind the arrival.</summary>
    public float GetOverFade() => tOverFade;

    public bool IsFading() => tFadeLeft > 0;

    public bool IsFadingOrJustFinished() => IsFading() || bJustFinished;

    /// <summary>The last step arrived.</summary>
    public bool JustFinished() => bJustFinished;

    public void FinishNow()
    {
        tFadeLeft = 0;
        tValue = tDesiredValue;
    }

    /// <summary>Sets out for a value at a speed; asked again for the same, it goes on as it was. Without speed it jumps. True while it moves.</summary>
    public bool Set(float val, float speed)
    {
        if (val == tDesiredValue && MathF.Abs(tChangeSpeed) == speed)
            return IsFading();
        if (speed <= 0)
        {
            Set(val);
            return false;
        }

        tDesiredValue = val;
        tFadeLeft = MathF.Abs(val - tValue) / speed;
        tChangeSpeed = MathF.Sign(val - tValue) * speed;
        return IsFading();
    }

    /// <summary>Sets out for a value and takes so long; asked again, it begins again.</summary>
    public void SetWithTime(float val, float time)
    {
        if (time <= 0)
        {
            Set(val);
            return;
        }

        tDesiredValue = val;
        tFadeLeft = time;
        tChangeSpeed = (val - tValue) / time;
    }

    /// <summary>Is there at once.</summary>
    public void Set(float val)
    {
        tFadeLeft = 0;
        tValue = tDesiredValue = val;
    }

    /// <summary>True while it still moves after the step.</summary>
    public bool TimePass(float dT)
    {
        if (!IsFading())
        {
            bJustFinished = false;
            return false;
        }

        if (dT >= tFadeLeft)
        {
            tOverFade = dT - tFadeLeft;
            FinishNow();
        }
        else
        {
            tOverFade = 0;
            tFadeLeft -= dT;
            tValue += tChangeSpeed * dT;
        }

        bJustFinished = tFadeLeft == 0;
        return IsFading();
    }
}
