using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("a4638026-e9de-4bf0-ae81-f7c9696b0298")]
public class DuelistsDebugDataReq : NetOperationRequest
{
    public short PlayersGroupIndex { get; set; }

    protected override void Fields(FieldStream f) => PlayersGroupIndex = f.Int16(PlayersGroupIndex);
}
