using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("af67c8e1-5dd6-4b3c-8f34-f90fa2b210cf")]
public class ProfileCollection
{
    public long[] BattleTeam { get; set; } = [];

    public CollectedCreatureInfo[] Creatures { get; set; } = [];

    public CollectedPetInfo[] Pets { get; set; } = [];
}
