using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>A creature of the collection.</summary>
public sealed class SCollectedCreatureInfo
{
    public long DataRef { get; set; }

    public int Level { get; set; }

    public int Stars { get; set; }

    public int Count { get; set; }

    public int CaughtByHandCount { get; set; }

    public CreatureCollectionState CState { get; set; }

    public bool IsTeamMate { get; set; }

    public CreatureAbilityInfo[]? Abilities { get; set; }

    public static SCollectedCreatureInfo FromClientInfo(CollectedCreatureInfo x) => new()
    {
        DataRef = x.DataRef,
        Level = x.Level,
        Stars = x.Stars,
        Count = x.Count,
        CaughtByHandCount = x.CaughtByHandCount,
        CState = x.CollectionState,
        Abilities = x.Abilities,
    };

    public CollectedCreatureInfo ToClientInfo() => new()
    {
        DataRef = DataRef,
        Level = Level,
        Stars = Stars,
        Count = Count,
        CaughtByHandCount = CaughtByHandCount != 0 ? CaughtByHandCount : Count,
        CollectionState = CState,
        Abilities = Abilities ?? [],
    };

    public override string ToString() => $"[#{DataRef} Lv={Level} Stars={Stars} x{Count} {CState}]";

    public CreatureAbilityInfo? GetAbility(CreatureAbilityType t) => Array.Find(Abilities ?? [], x => x.Type == t);

    public int GetAbilityLevel(CreatureAbilityType t) => GetAbility(t)?.Level ?? 0;
}
