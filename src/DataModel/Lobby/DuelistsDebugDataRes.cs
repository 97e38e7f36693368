using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("612e7789-3b78-4e5d-abf3-eb4a2d789128")]
public class DuelistsDebugDataRes : NetOperationResult
{
    public DuelistPlayerGroupsDebugData? DebugData { get; set; }

    protected override void Fields(FieldStream f) => DebugData = f.Record(DebugData);
}
