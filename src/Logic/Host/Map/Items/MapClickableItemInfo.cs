using LibCore.Serialization;

namespace RuvAzor.Host;

/// <summary>Something to pick up.</summary>
[BinSerializable("46df6b87-7697-4854-8514-c4a074454dee")]
public class MapClickableItemInfo : MapItemInfo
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
