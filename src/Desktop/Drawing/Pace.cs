namespace Desktop.Drawing;

/// <summary>
/// Draws the world coarser on a computer that cannot keep up, and finer again when it can. It looks at what most of many frames are like, so
/// that those in which something is loaded change nothing.
/// </summary>
internal sealed class Pace
{
    private const int Frames = 40;

    /// <summary>Seconds a frame above which pictures stutter, and below which there is room for more.</summary>
    private const double Slow = 1 / 29.0;
    private const double Quick = 1 / 55.0;

    /// <summary>Shares of the picture's width and height.</summary>
    private static readonly float[] Steps = [1, 0.8f, 0.64f, 0.5f];

    private int step;
    private int frames;
    private int slowFrames;
    private int quickFrames;

    /// <summary>After it turned out to be too much, finer drawing is not tried again at once.</summary>
    private int patience;

    public float Scale => Steps[step];

    /// <param name="work">How many seconds a frame took, without waiting for the next one.</param>
    public void Note(double work)
    {
        slowFrames += work > Slow ? 1 : 0;
        quickFrames += work < Quick ? 1 : 0;
        if (++frames < Frames)
            return;
        bool isSlow = slowFrames > Frames / 2, isQuick = quickFrames > Frames / 2;
        (frames, slowFrames, quickFrames) = (0, 0, 0);
        if (isSlow && step < Steps.Length - 1)
        {
            step++;
            patience = Frames;
        }
        else if (isQuick && step > 0 && --patience <= 0)
        {
            step--;
        }
    }
}
