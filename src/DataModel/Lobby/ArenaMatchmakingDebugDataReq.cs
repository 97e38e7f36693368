using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("b7dcb738-be82-4792-90c3-8107ffa651fc")]
public class ArenaMatchmakingDebugDataReq : NetOperationRequest
{
    public short PlayersGroupIndex { get; set; }

    protected override void Fields(FieldStream f) => PlayersGroupIndex = f.Int16(PlayersGroupIndex);
}
