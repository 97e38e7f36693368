using LibCore.Json;
using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>The task of a quest; each kind is a class of its own.</summary>
[JsonConverter(typeof(JsonDynamicConverter<QuestData, QuestDataResolver>))]
public abstract class QuestData : Record, IAbstractSerializable
{
    [JsonIgnore]
    public abstract QuestType QuestType { get; }

    /// <summary>How much there is to do: the target is drawn from this range.</summary>
    public Range Count { get; set; }

    public static string GetClassName(string typeName) => $"RuvAzor.Data.Quests.{typeName}Data";

    /// <summary>Whether the player could finish the quest now.</summary>
    public virtual bool CanBeGivenOut(IQuestGeneratedParamsCtx ctx) => true;

    /// <summary>What one player is asked to do.</summary>
    public virtual QuestParam[] GenerateParameters(IQuestGeneratedParamsCtx ctx) =>
        [new(QuestParamsType.Count, Count.GetRandom(ctx.Rand))];

    public override string ToString() => $"[#{QuestType}]";

    protected override void Fields(FieldStream f) => Count = f.Range(Count);
}
