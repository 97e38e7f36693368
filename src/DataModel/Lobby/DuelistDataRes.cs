using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("fb88fbb2-6725-4637-80d1-fd581fd1bff4")]
public class DuelistDataRes : NetOperationResult
{
    public DuelistBattleData? BattleData { get; set; }

    public short NextVariantIndex { get; set; }

    /// <summary>True when the duelist came from the arena, and so did <see cref="NextVariantIndex"/>.</summary>
    public bool IsUsingFallback { get; set; }

    protected override void Fields(FieldStream f)
    {
        BattleData = f.Record(BattleData);
        NextVariantIndex = f.Int16(NextVariantIndex);
        IsUsingFallback = f.Bool(IsUsingFallback);
    }
}
