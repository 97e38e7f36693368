using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("8b45b135-df03-488e-99d2-d57e1805e5c9")]
public class QuestItemInfo
{
    public long DataRef { get; set; }

    public QuestState State { get; set; }

    public QuestType QuestType { get; set; }

    public MapLayerType MapWorld { get; set; }

    public QuestParam[] QuestParameters { get; set; } = [];

    public RewardInfo? Reward { get; set; }

    public int Counter { get; set; }
}
