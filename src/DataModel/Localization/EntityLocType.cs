/*
 * Wraps a text's name in a struct, so that code passes a typed value instead of a loose string.
 * EntityLocEntry.Get takes the name and looks for an entry with that key. The fields below are the
 * known names, but FromName accepts others too, so the set isn't closed as an enum's would be.
 */
namespace RuvAzor.Data;

/// <summary>The name of one text that a record of the game data has.</summary>
public readonly struct EntityLocType(string? name) : INameValue<EntityLocType>
{
    /// <summary>
    /// Holds "" rather than null, so it doesn't equal default(EntityLocType), though IsEmpty is
    /// true for both.
    /// </summary>
    public static readonly EntityLocType Empty = new("");
    /// <summary>
    /// With nameof the field's own name is the key: renaming Desc would make lookups search for the
    /// new word, and translations under the old key would no longer be found.
    /// </summary>
    public static readonly EntityLocType Name = new(nameof(Name));
    public static readonly EntityLocType Desc = new(nameof(Desc));
    public static readonly EntityLocType AdditionalDesc = new(nameof(AdditionalDesc));
    public static readonly EntityLocType BaseAbilityName = new(nameof(BaseAbilityName));
    public static readonly EntityLocType BaseAbilityDesc = new(nameof(BaseAbilityDesc));
    public static readonly EntityLocType AdditionalAbilityName = new(nameof(AdditionalAbilityName));
    public static readonly EntityLocType AdditionalAbilityDesc = new(nameof(AdditionalAbilityDesc));
    public static readonly EntityLocType UltimateAbilityName = new(nameof(UltimateAbilityName));
    public static readonly EntityLocType UltimateAbilityDesc = new(nameof(UltimateAbilityDesc));
    public static readonly EntityLocType FullDesc = new(nameof(FullDesc));
    public static readonly EntityLocType EnemyName = new(nameof(EnemyName));
    public static readonly EntityLocType BonusAmount = new(nameof(BonusAmount));
    public static readonly EntityLocType BonusDesc = new(nameof(BonusDesc));
    public static readonly EntityLocType Slot1Desc = new(nameof(Slot1Desc));
    public static readonly EntityLocType Slot2Desc = new(nameof(Slot2Desc));
    public static readonly EntityLocType BattleDesc = new(nameof(BattleDesc));
    public static readonly EntityLocType Hint = new(nameof(Hint));
    public static readonly EntityLocType Adjective = new(nameof(Adjective));
    public static readonly EntityLocType NameShort = new(nameof(NameShort));
    public static readonly EntityLocType InteractionDesc = new(nameof(InteractionDesc));
    public static readonly EntityLocType DescInclude = new(nameof(DescInclude));
    public static readonly EntityLocType DescExclude = new(nameof(DescExclude));
    public static readonly EntityLocType WhereFindDesc = new(nameof(WhereFindDesc));

    /// <summary>
    /// Null in a default struct, which skips the constructor, so the members below must cope with
    /// it.
    /// </summary>
    public readonly string? name = name;

    public bool IsEmpty => string.IsNullOrEmpty(name);

    string? INameValue<EntityLocType>.Name => name;

    public static bool operator ==(EntityLocType a, EntityLocType b) => a.Equals(b);

    public static bool operator !=(EntityLocType a, EntityLocType b) => !a.Equals(b);

    /// <summary>
    /// Takes a name as it is, without checking it against the fields above.
    /// </summary>
    static EntityLocType INameValue<EntityLocType>.FromName(string name) => new(name);

    /// <summary>
    /// Compares exactly, so "desc" and "Desc" are different here, although EntityLocEntry.Get finds
    /// the same entry for both.
    /// </summary>
    public bool Equals(EntityLocType other) => name == other.name;

    public override bool Equals(object? obj) => obj is EntityLocType other && Equals(other);

    /// <summary>
    /// Null gets 0, which lets a default value serve as a dictionary key.
    /// </summary>
    public override int GetHashCode() => name?.GetHashCode() ?? 0;

    /// <summary>
    /// Sorts by the current culture, so the order can vary between machines; don't store data that
    /// relies on it.
    /// </summary>
    public int CompareTo(EntityLocType other) => string.Compare(name, other.name, StringComparison.CurrentCulture);

    public override string? ToString() => name;
}
