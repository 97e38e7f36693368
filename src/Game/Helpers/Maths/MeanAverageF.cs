namespace OrvikClient.Helpers;

/// <summary>The mean of the last samples. Places without a sample yet hold the value it began with.</summary>
public sealed class MeanAverageF
{
    private readonly float[] buffer;
    private int position;

    public MeanAverageF(int sample_count, float val)
    {
        buffer = new float[sample_count];
        Reset(val);
    }

    public void Reset(float val)
    {
        Array.Fill(buffer, val);
        position = 0;
    }

    public void AddSample(float value)
    {
        buffer[position] = value;
        position = (position + 1) % buffer.Length;
    }

    public float Get() => buffer.Sum() / buffer.Length;
}
