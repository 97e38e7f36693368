using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>Asks for an opponent in the arena.</summary>
[BinSerializable("0bd7d6a4-eb0f-4ee1-b939-62f49ff74e6b")]
public class ArenaMatchmakingDataReq : NetOperationRequest
{
    public short PlayersGroupIndex { get; set; }

    /// <summary>The place in the group's pool, as the last answer gave it.</summary>
    public short VariantIndex { get; set; }

    protected override void Fields(FieldStream f)
    {
        PlayersGroupIndex = f.Int16(PlayersGroupIndex);
        VariantIndex = f.Int16(VariantIndex);
    }
}
