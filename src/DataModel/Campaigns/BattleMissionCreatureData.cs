using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>One enemy of a mission or of a boss.</summary>
public class BattleMissionCreatureData : Record
{
    public long DataRef { get; set; }

    public float Scale { get; set; }

    public bool IsLeader { get; set; }

    protected override void Fields(FieldStream f)
    {
        DataRef = f.Int64(DataRef);
        Scale = f.Float32(Scale);
        IsLeader = f.Bool(IsLeader);
    }
}
