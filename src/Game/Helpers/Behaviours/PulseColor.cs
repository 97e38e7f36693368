/*
 * Blends an element's colour between its resting colour and a target while isPlaying is set.
 * OnEnable starts it when autostart is set, OnDisable stops it, and both Play and Stop go through
 * Rest, which puts back the colour and the counters. Each OnUpdate first uses up the start delay,
 * then advances moveK, the share of the current period that has passed, and derives the colour
 * from it.
 */
namespace OrvikClient.Helpers;

/// <summary>Lets the colour of an interface element swell towards another one and back, again and again.</summary>
public sealed class PulseColor : Component
{
    private readonly Color targetColor = Color.Black;
    private readonly float periodSec = 1;
    private readonly float startOffsetSec;
    private readonly bool pingPong = true;
    private readonly bool multiplyColor = true;
    private readonly bool autostart = true;
    private readonly int iterationsLimit;
    private readonly Ease easeIn = Ease.InOutCubic;
    private readonly Ease easeOut = Ease.InOutCubic;
    private Color sourceColor;
    private Graphic? image;

    [NotCopied]
    private float startDelayTimer = -1;

    [NotCopied]
    private float moveK;

    [NotCopied]
    private int iterationsCount;

    [NotCopied]
    private bool isPlaying;

    public bool IsPlaying
    {
        get => isPlaying;
        set
        {
            if (value)
                Play();
            else
                Stop();
        }
    }

    /// <summary>The element whose colour it changes; the colour it has when first asked for is the one at rest.</summary>
    public Graphic? Image
    {
        get
        {
            if (image == null && TryGetComponent(out image))
                sourceColor = image.Color;
            return image;
        }
    }

    public void Play()
    {
        if (isPlaying)
            return;
        Rest();
        isPlaying = true;
        if (startOffsetSec > 0)
            startDelayTimer = startOffsetSec;
    }

    public void Stop()
    {
        if (!isPlaying)
            return;
        isPlaying = false;
        Rest();
    }

    protected override void OnEnable()
    {
        if (autostart)
            Play();
    }

    protected override void OnDisable() => Stop();

    protected override void OnUpdate()
    {
        if (!isPlaying || periodSec == 0 || Image == null)
            return;
        if (startDelayTimer > 0)
        {
            startDelayTimer -= Frame.Delta;
            if (startDelayTimer > 0)
                return;
            startDelayTimer = -1;
        }

        float place = moveK + Frame.Delta / periodSec;
        // A limit below 1 means no end. The whole part of place counts the periods finished in
        // this frame: moveK 0.9 plus a step of 0.3 gives 1.2, so one iteration, and 0.2 is carried
        // on.
        if (iterationsLimit >= 1)
        {
            iterationsCount += (int)place;
            if (iterationsCount >= iterationsLimit)
            {
                Stop();
                return;
            }
        }

        moveK = MathEx.Frac(place);
        // With pingPong the first half rises and the second falls: moveK 0.25 gives easeIn at 0.5,
        // and 0.75 gives easeOut at 2 - 1.5 = 0.5.
        float share = !pingPong ? Easing.Value(easeIn, moveK)
            : moveK < 0.5f ? Easing.Value(easeIn, moveK * 2)
            : Easing.Value(easeOut, 2 - moveK * 2);
        Image.Color = Color.Lerp(sourceColor, multiplyColor ? sourceColor * targetColor : targetColor, share);
    }

    private void Rest()
    {
        // The getter stores sourceColor when it first finds the element, so the resting colour is
        // known before it is written here.
        if (Image != null)
            Image.Color = sourceColor;
        (startDelayTimer, moveK, iterationsCount) = (-1, 0, 0);
    }
}
