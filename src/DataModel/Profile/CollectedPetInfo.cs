/*
 * Stores a pet species' level and number of copies in one entry; ToString prints, for instance,
 * [#7 Lv=2 x3 ].
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("4aabe024-e454-4b06-a353-fd5c04ed7de8")]
public class CollectedPetInfo
{
    public long DataRef { get; set; }

    public int Level { get; set; }

    public int Count { get; set; }

    public override string ToString() => $"[#{DataRef} Lv={Level} x{Count} ]";
}
