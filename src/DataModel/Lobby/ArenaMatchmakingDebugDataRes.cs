using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("122ac285-bac2-4d7e-bc57-ee35588c97f9")]
public class ArenaMatchmakingDebugDataRes : NetOperationResult
{
    public BattleArenaDebugData? DebugData { get; set; }

    protected override void Fields(FieldStream f) => DebugData = f.Record(DebugData);
}
