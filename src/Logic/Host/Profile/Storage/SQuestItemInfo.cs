/*
 * Turns one quest into its stored form and back; the parameters are converted one by one, the
 * other values are handed over as they are.
 */
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>One quest.</summary>
public sealed class SQuestItemInfo
{
    public long DataRef { get; set; }

    public QuestState State { get; set; }

    public QuestType QuestType { get; set; }

    /// <summary>
    /// Called MapWorld on the client's side.
    /// </summary>
    public MapLayerType MapLayer { get; set; }

    /// <summary>
    /// Null stands for no parameters: OrNothing stores an empty array that way, and ToClientInfo
    /// makes it an empty collection again.
    /// </summary>
    public SQuestParam[]? QuestParameters { get; set; }

    public RewardInfo? Reward { get; set; }

    public int Counter { get; set; }

    public static SQuestItemInfo FromClientInfo(QuestItemInfo x) => new()
    {
        DataRef = x.DataRef,
        State = x.State,
        QuestType = x.QuestType,
        MapLayer = x.MapWorld,
        QuestParameters = x.QuestParameters.Select(p => new SQuestParam(p)).ToArray().OrNothing(),
        Reward = x.Reward,
        Counter = x.Counter,
    };

    public QuestItemInfo ToClientInfo() => new()
    {
        DataRef = DataRef,
        State = State,
        QuestType = QuestType,
        MapWorld = MapLayer,
        QuestParameters = [.. (QuestParameters ?? []).Select(x => x.ToClientInfo())],
        Reward = Reward,
        Counter = Counter,
    };
}
