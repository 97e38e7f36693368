using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("83a2d359-2bb4-4cf2-a2b1-bded57a78b12")]
public class QuestParam
{
    public QuestParamsType Key { get; set; }

    public long Value { get; set; }

    public ResourceType? ResType { get; set; }
}
