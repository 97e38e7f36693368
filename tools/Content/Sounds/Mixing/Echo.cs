/*
 * Runs two delay lines crosswise: what enters on the left comes out on the right and goes back in
 * there, filtered and at .4 of its level.
 */
namespace ContentTool.Sounds;

/// <summary>An echo that goes to and fro between left and right, each time softer and rounder.</summary>
internal static class Echo
{
    private const double Feedback = .4, Low = 250, High = 2800;

    public static void Add(Stereo send, Stereo output, double seconds)
    {
        int length = Math.Max(1, (int)(seconds * Stereo.Rate));
        float[] fromLeft = new float[length], fromRight = new float[length];
        double lowLeft = 0, lowRight = 0, highLeft = 0, highRight = 0;
        double below = 1 - Maths.Exp(-2 * Math.PI * Low / Stereo.Rate), above = 1 - Maths.Exp(-2 * Math.PI * High / Stereo.Rate);
        for (int i = 0, at = 0; i < output.Length; i++, at = at + 1 == length ? 0 : at + 1)
        {
            // The slot is read before it is overwritten below, which makes the delay exactly
            // length samples.
            float left = fromRight[at], right = fromLeft[at];
            output.Left[i] += left;
            output.Right[i] += right;
            fromLeft[at] = Band(send.Left[i] + Feedback * left, ref lowLeft, ref highLeft);
            fromRight[at] = Band(send.Right[i] + Feedback * right, ref lowRight, ref highRight);
        }

        float Band(double x, ref double low, ref double high)
        {
            // The difference of two low-passes in a row leaves the band between Low and High, so
            // repeats lose both bass and treble.
            high += (x - high) * above;
            low += (high - low) * below;
            return (float)(high - low);
        }
    }
}
