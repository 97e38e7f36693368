namespace RuvAzor.Data;

/// <summary>The parts of a profile that have changed.</summary>
[Flags]
public enum ProfileUpdateFlags
{
    None = 0,
    Base = 1,
    Tutorial = 2,
    Progress = 4,
    Collection = 8,
    Items = 16,
    ShopItems = 32,
    Quests = 64,
    Campaign = 128,
    Contracts = 256,
    Arena = 512,
    All = 2147483647,
}
