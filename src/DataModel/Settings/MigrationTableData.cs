using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>A change made once to profiles of old builds.</summary>
public class MigrationTableData : Record
{
    /// <summary>The last build whose profiles need the change.</summary>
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
