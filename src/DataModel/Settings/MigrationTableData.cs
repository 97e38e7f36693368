using LibCore.Serialization;

namespace RuvAzor.Data;

public class MigrationTableData : Record
{
    public int MinVersion { get; set; }

    public MigrationCommand Command { get; set; }

    public RewardDataList? Rewards { get; set; }

    protected override void Fields(FieldStream f)
    {
        MinVersion = f.Int32(MinVersion);
        Command = f.Enum(Command);
        Rewards = f.Record(Rewards);
    }
}
