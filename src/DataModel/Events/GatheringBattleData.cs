using LibCore.Serialization;

namespace RuvAzor.Data;

public class GatheringBattleData : Record
{
    public ConditionData[] Conditions { get; set; } = [];

    public GatheringBattleMonsterData? Boss { get; set; }

    public GatheringBattleMonsterData[] Minions { get; set; } = [];

    protected override void Fields(FieldStream f)
    {
        Conditions = f.Array(Conditions) ?? [];
        Boss = f.Record(Boss);
        Minions = f.Array(Minions) ?? [];
    }
}
