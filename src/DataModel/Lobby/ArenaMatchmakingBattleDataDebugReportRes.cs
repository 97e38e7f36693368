using LibCore.Serialization;

namespace RuvAzor.Data;

public class ArenaMatchmakingBattleDataDebugReportRes : ArenaMatchmakingDataRes
{
    public string DebugReport { get; set; } = "";

    public PlayerEntityBattleDebugData? DebugData { get; set; }

    protected override void Fields(FieldStream f)
    {
        base.Fields(f);
        DebugReport = f.Text(DebugReport);
        DebugData = f.Record(DebugData);
    }
}
