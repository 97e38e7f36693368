namespace OrvikClient.Helpers;

/// <summary>The mean of the last samples. Places without a sample yet hold the value it began with.</summary>
public sealed class MeanAverageVec
{
    private readonly Vector3[] buffer;
    private int position;

    public MeanAverageVec(int sample_count, Vector3 val = default)
    {
        buffer = new Vector3[sample_count];
        Reset(val);
    }

    public void Reset(Vector3 val)
    {
        Array.Fill(buffer, val);
        position = 0;
    }

    public void AddSample(Vector3 value)
    {
        buffer[position] = value;
        position = (position + 1) % buffer.Length;
    }

    public Vector3 Get() => buffer.Aggregate(Vector3.Add) / buffer.Length;
}
