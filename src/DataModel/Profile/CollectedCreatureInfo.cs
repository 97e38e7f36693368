using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>A species that the player has seen or owns; one entry stands for all its creatures.</summary>
[BinSerializable("6bcdb7fd-81ce-496f-9272-2d3031ee74e8")]
public class CollectedCreatureInfo
{
    public long DataRef { get; set; }

    public int Level { get; set; }

    public int Stars { get; set; }

    public int Count { get; set; }

    public int CaughtByHandCount { get; set; }

    public CreatureCollectionState CollectionState { get; set; }

    public CreatureAbilityInfo[] Abilities { get; set; } = [];

    public override string ToString() => $"[#{DataRef} Lv={Level} Stars={Stars} x{Count} {CollectionState}]";
}
