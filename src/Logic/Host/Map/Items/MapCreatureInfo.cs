using LibCore.Serialization;
using RuvAzor.Data;

namespace RuvAzor.Host;

[BinSerializable("1d7f550f-6902-4684-9cf2-71dbd5e6edae")]
public class MapCreatureInfo : MapItemInfo
{
    public MapCreatureMode Mode { get; set; } = MapCreatureMode.Default;

    /// <summary>The character that the creature holds captive.</summary>
    public long CharacterDataRef { get; set; }

    protected override void Fields(FieldStream f)
    {
        base.Fields(f);
        Mode = f.Enum(Mode);
        CharacterDataRef = f.Int64(CharacterDataRef);
    }
}
