using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>Asks for a duelist; the lobby may take an opponent from the arena instead.</summary>
[BinSerializable("29589033-f30b-4abd-802a-e6b23a79f353")]
public class DuelistDataReq : NetOperationRequest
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
