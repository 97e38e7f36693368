using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>A part of the day, both of its ends included.</summary>
public class MapGroupActivePeriodData : Record
{
    public TimeSpan Start { get; set; }

    /// <summary>The last whole second.</summary>
    public TimeSpan End { get; set; }

    public bool IsContains(TimeSpan offset) => Start <= offset && offset <= End;

    public override string ToString() => $"({Start}-{End})";

    protected override void Fields(FieldStream f)
    {
        Start = f.TimeSpan(Start);
        End = f.TimeSpan(End);
    }
}
