/*
 * Carries the extra catch time, in seconds, of a consumable item whose type is CatchIncreasedTime.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("8fbe1e2a-3a37-475a-a76e-a111b4224e0b")]
public class CatchIncreasedTimeItemData : Record, IConsumableItemDataEx
{
    public float AdditionalCatchTimeSeconds { get; set; }

    protected override void Fields(FieldStream f)
    {
        AdditionalCatchTimeSeconds = f.Float32(AdditionalCatchTimeSeconds);
    }
}
