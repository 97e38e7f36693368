using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("b2d4de9e-d980-47bd-851d-bbf856691352")]
public class DuelistBattleDataDebugReportRes : DuelistDataRes
{
    /// <summary>How the lobby came to its choice.</summary>
    public string DebugReport { get; set; } = "";

    public PlayerEntityDuelistBattleDebugData? DebugData { get; set; }

    protected override void Fields(FieldStream f)
    {
        base.Fields(f);
        DebugReport = f.Text(DebugReport);
        DebugData = f.Record(DebugData);
    }
}
