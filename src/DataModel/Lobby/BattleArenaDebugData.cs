using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("e7cd6ae5-374c-4a84-bf6a-16ca0bcd2723")]
public class BattleArenaDebugData : Record
{
    public List<BattleArenaEntityDebugData> DataList { get; set; } = [];

    protected override void Fields(FieldStream f) => DataList = f.InlineList(DataList);
}
