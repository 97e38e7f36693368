using LibCore.Serialization;

namespace RuvAzor.Host;

/// <summary>What a pet has dug up; the client alone knows of it.</summary>
[BinSerializable("0a8361d8-0690-45ce-aa37-ee0b60d28841")]
public class MapFakeClickableItemInfo : MapItemInfo
{
    public bool IsObtained { get; set; }

    [BinIgnore]
    public override bool CanCreateView => !IsObtained;

    [BinIgnore]
    public override bool ShouldBeHiddenOutsideOfVisibilityArea => true;

    protected override void Fields(FieldStream f)
    {
        base.Fields(f);
        IsObtained = f.Bool(IsObtained);
    }
}
