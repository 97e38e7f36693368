using LibCore.Serialization;

namespace RuvAzor.Data;

public class ArenaMatchmakingDataReq : Record
{
    public short PlayersGroupIndex { get; set; }

    public short VariantIndex { get; set; }

    protected override void Fields(FieldStream f)
    {
        PlayersGroupIndex = f.Int16(PlayersGroupIndex);
        VariantIndex = f.Int16(VariantIndex);
    }
}
