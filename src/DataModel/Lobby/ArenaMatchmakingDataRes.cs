using LibCore.Serialization;

namespace RuvAzor.Data;

public class ArenaMatchmakingDataRes : Record
{
    public PlayerEntityBattleData? BattleData { get; set; }

    public short NextVariantIndex { get; set; }

    protected override void Fields(FieldStream f)
    {
        BattleData = f.Record(BattleData);
        NextVariantIndex = f.Int16(NextVariantIndex);
    }
}
