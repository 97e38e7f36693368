using System.Numerics;
using System.Runtime.InteropServices;

namespace ContentTool.Sounds;

/// <summary>Two channels of sound at 48,000 samples a second.</summary>
internal sealed class Stereo(float[] left, float[] right)
{
    public const int Rate = 48000;

    /// <summary>Settings that move are worked out once in so many samples.</summary>
    public const int Step = 32;

    public Stereo(int length) : this(new float[length], new float[length])
    {
    }

    public float[] Left { get; } = left;

    public float[] Right { get; } = right;

    public int Length => Left.Length;

    public double Seconds => (double)Length / Rate;

    public void Clear()
    {
        Array.Clear(Left);
        Array.Clear(Right);
    }

    /// <summary>Adds a single voice at a place from -1 (left) to 1 (right): constant power, and the far ear hears it a little later.</summary>
    public void Place(ReadOnlySpan<float> voice, int start, double place, double gain = 1)
    {
        place = Math.Clamp(place, -1, 1);
        double turns = (place + 1) / 8;
        int later = (int)Math.Round(Math.Abs(place) * .0003 * Rate);
        Add(Left, voice, start + (place > 0 ? later : 0), (float)(gain * Maths.Cos(turns)));
        Add(Right, voice, start + (place < 0 ? later : 0), (float)(gain * Maths.Sin(turns)));
    }

    public void Add(Stereo other, double gain)
    {
        Add(Left, other.Left, 0, (float)gain);
        Add(Right, other.Right, 0, (float)gain);
    }

    public void Scale(double gain)
    {
        foreach (float[] channel in new[] { Left, Right })
        {
            foreach (ref var several in MemoryMarshal.Cast<float, Vector<float>>(channel.AsSpan()))
                several *= (float)gain;
            for (int i = channel.Length - channel.Length % Vector<float>.Count; i < channel.Length; i++)
                channel[i] *= (float)gain;
        }
    }

    public Stereo Cut(int start, int length) => new(Left[start..(start + length)], Right[start..(start + length)]);

    /// <summary>The same loop, begun at another place.</summary>
    public Stereo Turn(int start) => new([.. Left[start..], .. Left[..start]], [.. Right[start..], .. Right[..start]]);

    /// <summary>Adds a voice to a channel; what lies outside of it is lost.</summary>
    public static void Add(Span<float> channel, ReadOnlySpan<float> voice, int start, float gain)
    {
        if (start < 0)
        {
            voice = voice[Math.Min(-start, voice.Length)..];
            start = 0;
        }

        int length = Math.Min(voice.Length, channel.Length - start);
        if (length <= 0)
            return;
        voice = voice[..length];
        var target = channel.Slice(start, length);
        var fast = MemoryMarshal.Cast<float, Vector<float>>(target);
        var from = MemoryMarshal.Cast<float, Vector<float>>(voice);
        for (int i = 0; i < fast.Length; i++)
            fast[i] += from[i] * gain;
        for (int i = fast.Length * Vector<float>.Count; i < length; i++)
            target[i] += voice[i] * gain;
    }
}
