/*
 * Points to two characters by id, the default one and the rescued one, without holding their
 * records.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

public class DefaultPlayerParams : Record
{
    public long DefaultCharacterDataRef { get; set; }

    public long RescuedCharacterDataRef { get; set; }

    protected override void Fields(FieldStream f)
    {
        DefaultCharacterDataRef = f.Int64(DefaultCharacterDataRef);
        RescuedCharacterDataRef = f.Int64(RescuedCharacterDataRef);
    }
}
