/*
 * Describes a battle's boss, minions and the conditions under which it is offered.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>A battle that an amulet starts.</summary>
public class GatheringBattleData : Record
{
    /// <summary>
    /// Built on the first IsTrue call that finds conditions, then reused; later changes to
    /// Conditions do not reach it.
    /// </summary>
    private ICondition? condition;

    public ConditionData[] Conditions { get; set; } = [];

    public GatheringBattleMonsterData? Boss { get; set; }

    public GatheringBattleMonsterData[] Minions { get; set; } = [];

    /// <summary>Without conditions the battle is always on offer.</summary>
    public bool IsTrue(ILogicConditionCtx context)
    {
        if (condition == null && Conditions.NotEmpty())
            condition = ConditionsFactory.Create(Conditions);
        // A null condition here means that Conditions is empty, which counts as true.
        return condition?.IsTrue(context) ?? true;
    }

    protected override void Fields(FieldStream f)
    {
        Conditions = f.Array(Conditions) ?? [];
        Boss = f.Record(Boss);
        Minions = f.Array(Minions) ?? [];
    }
}
