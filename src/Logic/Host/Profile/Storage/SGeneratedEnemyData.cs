using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>A creature of a generated enemy team.</summary>
public struct SGeneratedEnemyData
{
    public long DataRef { get; set; }

    public float Scale { get; set; }

    public bool IsLeader { get; set; }

    public int Level { get; set; }

    public int Stars { get; set; }

    public int UltimateAbilityLevel { get; set; }

    public int AdditionalAbilityLevel { get; set; }

    public static SGeneratedEnemyData FromClientInfo(GeneratedEnemyData x) => new()
    {
        DataRef = x.DataRef,
        Scale = x.Scale,
        IsLeader = x.IsLeader,
        Level = x.Level,
        Stars = x.Stars,
        UltimateAbilityLevel = x.UltimateAbilityLevel,
        AdditionalAbilityLevel = x.AdditionalAbilityLevel,
    };

    public readonly GeneratedEnemyData ToClientInfo() => new()
    {
        DataRef = DataRef,
        Scale = Scale,
        IsLeader = IsLeader,
        Level = Level,
        Stars = Stars,
        UltimateAbilityLevel = UltimateAbilityLevel,
        AdditionalAbilityLevel = AdditionalAbilityLevel,
    };
}
