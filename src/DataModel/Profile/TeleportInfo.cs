/*
 * Holds a single position, the default coordinates until one is set.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("3b4ab5ae-4af7-43f4-80f7-bc3e1d8c8a6a")]
public class TeleportInfo
{
    public GlobalCoordinates TeleportedPosition { get; set; }
}
