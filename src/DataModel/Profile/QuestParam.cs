/*
 * Carries one keyed quest setting, filled by one of two constructors. The number form leaves
 * ResType null and the resource form leaves Value 0; QuestItemInfo.IsNullValue takes both together
 * as an open parameter.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>A parameter of a quest: a number or a resource.</summary>
[BinSerializable("83a2d359-2bb4-4cf2-a2b1-bded57a78b12")]
public struct QuestParam
{
    public QuestParam(QuestParamsType key, long value)
    {
        Key = key;
        Value = value;
    }

    public QuestParam(QuestParamsType key, ResourceType resType)
    {
        Key = key;
        ResType = resType;
    }

    public QuestParamsType Key { get; set; }

    public long Value { get; set; }

    public ResourceType? ResType { get; set; }

    /// <summary>
    /// A Value of 0 prints ResType instead, which is blank when that is null.
    /// </summary>
    public override readonly string ToString() => Value != 0 ? $"[{Key}={Value}]" : $"[{Key}={ResType}]";
}
