using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>The creatures and pets that the player knows or owns.</summary>
[BinSerializable("af67c8e1-5dd6-4b3c-8f34-f90fa2b210cf")]
public class ProfileCollection
{
    /// <summary>The species in each place of the team, 0 where it is free.</summary>
    public long[] BattleTeam { get; set; } = [];

    public CollectedCreatureInfo[] Creatures { get; set; } = [];

    public CollectedPetInfo[] Pets { get; set; } = [];

    public override string ToString() => $"[Collection count: {Creatures.Length}]";
}
