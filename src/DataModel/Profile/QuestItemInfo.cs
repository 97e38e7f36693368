using System.Globalization;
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

    /// <summary>False when the quest has no such parameter, or no resource where one is asked for.</summary>
    public bool TryGet<T>(QuestParamsType t, out T v)
        where T : struct
    {
        v = default;
        int index = IndexOf(t);
        if (index < 0)
            return false;
        var parameter = QuestParameters[index];
        if (typeof(T) == typeof(ResourceType))
        {
            v = (T)(object)parameter.ResType.GetValueOrDefault();
            return parameter.ResType.HasValue;
        }

        // Most are whole numbers, and asked for every second: those create nothing.
        if (typeof(T) == typeof(int))
            v = (T)(object)checked((int)parameter.Value);
        else if (typeof(T).IsEnum)
            v = (T)Enums.ToEnum(typeof(T), checked((int)parameter.Value));
        else
            v = (T)Convert.ChangeType(parameter.Value, typeof(T), CultureInfo.InvariantCulture);
        return true;
    }

    public T Get<T>(QuestParamsType t)
        where T : struct => TryGet(t, out T v)
            ? v
            : throw new KeyNotFoundException($"Error! Couldn't find data for key {t} in the quest of type {QuestType}");

    /// <summary>True when the quest has the parameter but leaves it open, so that anything fits.</summary>
    public bool IsNullValue(QuestParamsType t) =>
        IndexOf(t) is >= 0 and var index && QuestParameters[index] is { Value: 0, ResType: null };

    public override string ToString() => $"QuestItemInfo DataId=#{DataRef} QuestType={QuestType} State={State} Counter={Counter}";

    private int IndexOf(QuestParamsType t) => QuestParameters.IndexOf(t, static x => x.Key);
}
