/*
 * Stores one parameter of a quest: the constructor copies it from the client's form, and
 * ToClientInfo copies it back.
 */
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>What a quest asks for.</summary>
public struct SQuestParam(QuestParam x)
{
    public QuestParamsType Key { get; set; } = x.Key;

    public long Value { get; set; } = x.Value;

    public ResourceType? ResType { get; set; } = x.ResType;

    public readonly QuestParam ToClientInfo() => new() { Key = Key, Value = Value, ResType = ResType };
}
