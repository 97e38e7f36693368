using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>
/// The name of what a reward gives: a resource, a creature, a chest or a random pick of items. The names are open;
/// the instances are those that the game itself refers to.
/// </summary>
[JsonConverter(typeof(NameJsonConverter<RewardType>))]
public readonly struct RewardType(string? name) : INameValue<RewardType>
{
    public static readonly RewardType Empty = new("");
    public static readonly RewardType RandomItems = new(nameof(RandomItems));
    public static readonly RewardType Creature = new(nameof(Creature));
    public static readonly RewardType Chest = new(nameof(Chest));
    public static readonly RewardType HardCurrency = new(nameof(HardCurrency));
    public static readonly RewardType SoftCurrency = new(nameof(SoftCurrency));
    public static readonly RewardType Rating = new(nameof(Rating));
    public static readonly RewardType DuelistPoints = new(nameof(DuelistPoints));
    public static readonly RewardType Exp = new(nameof(Exp));
    public static readonly RewardType StoneEnergy = new(nameof(StoneEnergy));
    public static readonly RewardType AmuletOfTime = new(nameof(AmuletOfTime));
    public static readonly RewardType MagicWand_L1 = new(nameof(MagicWand_L1));
    public static readonly RewardType MagicGlove_L1 = new(nameof(MagicGlove_L1));

    public readonly string? name = name;

    public bool IsEmpty => string.IsNullOrEmpty(name);

    string? INameValue<RewardType>.Name => name;

    public static bool operator ==(RewardType a, RewardType b) => a.Equals(b);

    public static bool operator !=(RewardType a, RewardType b) => !a.Equals(b);

    static RewardType INameValue<RewardType>.FromName(string name) => new(name);

    public bool Equals(RewardType other) => name == other.name;

    public override bool Equals(object? obj) => obj is RewardType other && Equals(other);

    public override int GetHashCode() => name?.GetHashCode() ?? 0;

    public int CompareTo(RewardType other) => string.Compare(name, other.name, StringComparison.CurrentCulture);

    public override string? ToString() => name;
}
