using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("32aac814-f31f-437a-b64a-7f11c07c13a6")]
public class DuelistPlayerGroupsDebugData : Record
{
    public List<DuelistPlayerGroupsEntityDebugData> DataList { get; set; } = [];

    protected override void Fields(FieldStream f) => DataList = f.InlineList(DataList);
}
