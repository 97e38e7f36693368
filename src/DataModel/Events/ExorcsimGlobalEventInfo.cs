using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("864f53b9-4587-4521-87bf-27a578e004f1")]
public class ExorcsimGlobalEventInfo : Record
{
    public int Iteration { get; set; }

    public int Goal { get; set; }

    public int PlayersCount { get; set; }

    public int Progress { get; set; }

    protected override void Fields(FieldStream f)
    {
        Iteration = f.Int32(Iteration);
        Goal = f.Int32(Goal);
        PlayersCount = f.Int32(PlayersCount);
        Progress = f.Int32(Progress);
    }
}
