using LibCore.Serialization;

namespace RuvAzor.Data;

public class DuelistDataReq : Record
{
    public short PlayersGroupIndex { get; set; }

    public short VariantIndex { get; set; }

    public short FallbackPlayersGroupIndex { get; set; }

    public short FallbackVariantIndex { get; set; }

    protected override void Fields(FieldStream f)
    {
        PlayersGroupIndex = f.Int16(PlayersGroupIndex);
        VariantIndex = f.Int16(VariantIndex);
        FallbackPlayersGroupIndex = f.Int16(FallbackPlayersGroupIndex);
        FallbackVariantIndex = f.Int16(FallbackVariantIndex);
    }
}
