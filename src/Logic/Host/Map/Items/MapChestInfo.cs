using LibCore.Serialization;

namespace RuvAzor.Host;

[BinSerializable("706dde2c-bfeb-498d-9c9d-0bced03c3c58")]
public class MapChestInfo : MapItemInfo
{
    public bool IsOpened { get; set; }

    public override string ToString() => $"[{base.ToString()} IsOpened={IsOpened}]";

    protected override void Fields(FieldStream f)
    {
        base.Fields(f);
        IsOpened = f.Bool(IsOpened);
    }
}
