using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("a229c524-c692-406e-8ac4-0967c846ea41")]
public class ArenaMatchmakingDataRes : NetOperationResult
{
    public PlayerEntityBattleData? BattleData { get; set; }

    public short NextVariantIndex { get; set; }

    protected override void Fields(FieldStream f)
    {
        BattleData = f.Record(BattleData);
        NextVariantIndex = f.Int16(NextVariantIndex);
    }
}
