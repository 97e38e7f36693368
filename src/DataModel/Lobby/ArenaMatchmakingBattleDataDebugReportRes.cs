using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("b846a98a-dbc7-420a-906e-47ece9d950e2")]
public class ArenaMatchmakingBattleDataDebugReportRes : ArenaMatchmakingDataRes
{
    /// <summary>How the lobby came to its choice.</summary>
    public string DebugReport { get; set; } = "";

    public PlayerEntityBattleDebugData? DebugData { get; set; }

    protected override void Fields(FieldStream f)
    {
        base.Fields(f);
        DebugReport = f.Text(DebugReport);
        DebugData = f.Record(DebugData);
    }
}
