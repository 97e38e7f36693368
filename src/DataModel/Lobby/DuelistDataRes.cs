using LibCore.Serialization;

namespace RuvAzor.Data;

public class DuelistDataRes : Record
{
    public DuelistBattleData? BattleData { get; set; }

    public short NextVariantIndex { get; set; }

    public bool IsUsingFallback { get; set; }

    protected override void Fields(FieldStream f)
    {
        BattleData = f.Record(BattleData);
        NextVariantIndex = f.Int16(NextVariantIndex);
        IsUsingFallback = f.Bool(IsUsingFallback);
    }
}
