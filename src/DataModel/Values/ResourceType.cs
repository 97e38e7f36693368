using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>
/// The name of a resource that a player can own. The names are open: the static game data says which exist;
/// the instances are those that the game itself refers to.
/// </summary>
[JsonConverter(typeof(NameJsonConverter<ResourceType>))]
public readonly struct ResourceType(string? name) : INameValue<ResourceType>
{
    public static readonly ResourceType Empty = new("");
    public static readonly ResourceType MagicCrystals = new(nameof(MagicCrystals));
    public static readonly ResourceType StoneEnergy = new(nameof(StoneEnergy));
    public static readonly ResourceType Exp = new(nameof(Exp));
    public static readonly ResourceType Rating = new(nameof(Rating));
    public static readonly ResourceType SoftCurrency = new(nameof(SoftCurrency));
    public static readonly ResourceType HardCurrency = new(nameof(HardCurrency));
    public static readonly ResourceType Amulet = new(nameof(Amulet));
    public static readonly ResourceType AmuletPieces = new(nameof(AmuletPieces));
    public static readonly ResourceType BlueCrystals = new(nameof(BlueCrystals));
    public static readonly ResourceType HolyWater = new(nameof(HolyWater));
    public static readonly ResourceType DuelistPoints = new(nameof(DuelistPoints));
    public static readonly ResourceType GladiatorPoints = new(nameof(GladiatorPoints));
    public static readonly ResourceType KrakenPearl = new(nameof(KrakenPearl));
    public static readonly ResourceType ArenaMedal = new(nameof(ArenaMedal));
    public static readonly ResourceType PegasusFeather = new(nameof(PegasusFeather));
    public static readonly ResourceType DemonEye = new(nameof(DemonEye));
    public static readonly ResourceType DemonHorn = new(nameof(DemonHorn));
    public static readonly ResourceType AmuletPiecesDuels = new(nameof(AmuletPiecesDuels));
    public static readonly ResourceType ValentineCard = new(nameof(ValentineCard));
    public static readonly ResourceType CupidStatue = new(nameof(CupidStatue));
    public static readonly ResourceType AmuletOfTime = new(nameof(AmuletOfTime));
    public static readonly ResourceType AmuletOfWealth = new(nameof(AmuletOfWealth));
    public static readonly ResourceType AmuletOfTitanRing = new(nameof(AmuletOfTitanRing));
    public static readonly ResourceType AmuletOfPegasusFeather = new(nameof(AmuletOfPegasusFeather));
    public static readonly ResourceType AmuletOfKrakenPearl = new(nameof(AmuletOfKrakenPearl));
    public static readonly ResourceType AmuletOfUnicornHair = new(nameof(AmuletOfUnicornHair));
    public static readonly ResourceType AmuletOfAmuletPiecesDuels = new(nameof(AmuletOfAmuletPiecesDuels));
    public static readonly ResourceType AmuletOfDemonEye = new(nameof(AmuletOfDemonEye));
    public static readonly ResourceType AmuletOfDemonHorn = new(nameof(AmuletOfDemonHorn));
    public static readonly ResourceType FreezeBomb = new(nameof(FreezeBomb));
    public static readonly ResourceType ExplosionBomb = new(nameof(ExplosionBomb));
    public static readonly ResourceType StoneBlue = new(nameof(StoneBlue));
    public static readonly ResourceType StoneYellow = new(nameof(StoneYellow));
    public static readonly ResourceType StoneRed = new(nameof(StoneRed));
    public static readonly ResourceType StoneGreen = new(nameof(StoneGreen));
    public static readonly ResourceType StonePurple = new(nameof(StonePurple));
    public static readonly ResourceType StoneOrange = new(nameof(StoneOrange));
    public static readonly ResourceType StoneRose = new(nameof(StoneRose));
    public static readonly ResourceType StoneGlass = new(nameof(StoneGlass));
    public static readonly ResourceType StoneAqua = new(nameof(StoneAqua));
    public static readonly ResourceType StoneStar = new(nameof(StoneStar));
    public static readonly ResourceType EquipCommonSword = new(nameof(EquipCommonSword));
    public static readonly ResourceType EquipLegendarySword = new(nameof(EquipLegendarySword));
    public static readonly ResourceType EquipEpicSword = new(nameof(EquipEpicSword));
    public static readonly ResourceType EquipRareSword = new(nameof(EquipRareSword));
    public static readonly ResourceType EquipMythicalSword = new(nameof(EquipMythicalSword));
    public static readonly ResourceType EquipCommonStaff = new(nameof(EquipCommonStaff));
    public static readonly ResourceType EquipLegendaryStaff = new(nameof(EquipLegendaryStaff));
    public static readonly ResourceType EquipEpicStaff = new(nameof(EquipEpicStaff));
    public static readonly ResourceType EquipRareStaff = new(nameof(EquipRareStaff));
    public static readonly ResourceType EquipMythicalStaff = new(nameof(EquipMythicalStaff));
    public static readonly ResourceType EquipCommonArmor = new(nameof(EquipCommonArmor));
    public static readonly ResourceType EquipLegendaryArmor = new(nameof(EquipLegendaryArmor));
    public static readonly ResourceType EquipEpicArmor = new(nameof(EquipEpicArmor));
    public static readonly ResourceType EquipRareArmor = new(nameof(EquipRareArmor));
    public static readonly ResourceType EquipMythicalArmor = new(nameof(EquipMythicalArmor));
    public static readonly ResourceType EquipCommonAmulet = new(nameof(EquipCommonAmulet));
    public static readonly ResourceType EquipLegendaryAmulet = new(nameof(EquipLegendaryAmulet));
    public static readonly ResourceType EquipEpicAmulet = new(nameof(EquipEpicAmulet));
    public static readonly ResourceType EquipRareAmulet = new(nameof(EquipRareAmulet));
    public static readonly ResourceType EquipMythicalAmulet = new(nameof(EquipMythicalAmulet));
    public static readonly ResourceType EquipCommonRing = new(nameof(EquipCommonRing));
    public static readonly ResourceType EquipLegendaryRing = new(nameof(EquipLegendaryRing));
    public static readonly ResourceType EquipEpicRing = new(nameof(EquipEpicRing));
    public static readonly ResourceType EquipRareRing = new(nameof(EquipRareRing));
    public static readonly ResourceType EquipMythicalRing = new(nameof(EquipMythicalRing));
    public static readonly ResourceType ExorcismAmulet = new(nameof(ExorcismAmulet));
    public static readonly ResourceType PetEgg_001 = new(nameof(PetEgg_001));
    public static readonly ResourceType PetDragon_001 = new(nameof(PetDragon_001));
    public static readonly ResourceType PetEgg_002 = new(nameof(PetEgg_002));
    public static readonly ResourceType PetDragon_002 = new(nameof(PetDragon_002));
    public static readonly ResourceType PetEgg_003 = new(nameof(PetEgg_003));
    public static readonly ResourceType PetDragon_003 = new(nameof(PetDragon_003));
    public static readonly ResourceType PetEgg_004 = new(nameof(PetEgg_004));
    public static readonly ResourceType PetDragon_004 = new(nameof(PetDragon_004));
    public static readonly ResourceType PetEgg_005 = new(nameof(PetEgg_005));
    public static readonly ResourceType PetDragon_005 = new(nameof(PetDragon_005));
    public static readonly ResourceType PetEgg_006 = new(nameof(PetEgg_006));
    public static readonly ResourceType PetDragon_006 = new(nameof(PetDragon_006));
    public static readonly ResourceType PetEgg_007 = new(nameof(PetEgg_007));
    public static readonly ResourceType PetDragon_007 = new(nameof(PetDragon_007));
    public static readonly ResourceType PetEgg_008 = new(nameof(PetEgg_008));
    public static readonly ResourceType PetDragon_008 = new(nameof(PetDragon_008));
    public static readonly ResourceType PetEgg_009 = new(nameof(PetEgg_009));
    public static readonly ResourceType PetDragon_009 = new(nameof(PetDragon_009));
    public static readonly ResourceType PetDragon_010 = new(nameof(PetDragon_010));
    public static readonly ResourceType VIP = new(nameof(VIP));

    public readonly string? name = name;

    public bool IsEmpty => string.IsNullOrEmpty(name);

    string? INameValue<ResourceType>.Name => name;

    public static bool operator ==(ResourceType a, ResourceType b) => a.Equals(b);

    public static bool operator !=(ResourceType a, ResourceType b) => !a.Equals(b);

    static ResourceType INameValue<ResourceType>.FromName(string name) => new(name);

    public bool Equals(ResourceType other) => name == other.name;

    public override bool Equals(object? obj) => obj is ResourceType other && Equals(other);

    public override int GetHashCode() => name?.GetHashCode() ?? 0;

    public int CompareTo(ResourceType other) => string.Compare(name, other.name, StringComparison.CurrentCulture);

    public override string? ToString() => name;
}
