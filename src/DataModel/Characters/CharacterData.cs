using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("37741b25-ac32-426a-bf43-d35f451ff69b")]
public class CharacterData : Record, IAbstractSerializable
{
    [PrimaryKey]
    public long DataId { get; set; }

    public bool AvailableToPlayer { get; set; }

    public string PrefabName { get; set; } = "";

    public string CharacterAvatarName { get; set; } = "";

    public string CharacterAbilityIconName { get; set; } = "";

    public CharacterElementsType ElementsType { get; set; }

    public int BaseDamage { get; set; }

    public int ExorcismDamage { get; set; }

    public int AirDamage { get; set; }

    public int WaterDamage { get; set; }

    public int FireDamage { get; set; }

    public int CatchingTimeBonus { get; set; }

    public int CatchingDistance { get; set; }

    public int ExorcismTimeBonus { get; set; }

    public int ResistanceAttackDamage { get; set; }

    public int ExorcismResistanceAttackDamage { get; set; }

    public int ChestDistance { get; set; }

    public int EnergyRestorePerMin { get; set; }

    public int StoneEnergyRestorePerMin { get; set; }

    public float HumanWorldSpeed { get; set; }

    public float StoneWorldSpeed { get; set; }

    public float NoEnergyStoneWorldSpeed { get; set; }

    public bool IsUnavailable { get; set; }

    public ResPriceData? Unlock { get; set; }

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        AvailableToPlayer = f.Bool(AvailableToPlayer);
        PrefabName = f.Text(PrefabName);
        CharacterAvatarName = f.Text(CharacterAvatarName);
        CharacterAbilityIconName = f.Text(CharacterAbilityIconName);
        ElementsType = f.Enum(ElementsType);
        BaseDamage = f.Int32(BaseDamage);
        ExorcismDamage = f.Int32(ExorcismDamage);
        AirDamage = f.Int32(AirDamage);
        WaterDamage = f.Int32(WaterDamage);
        FireDamage = f.Int32(FireDamage);
        CatchingTimeBonus = f.Int32(CatchingTimeBonus);
        CatchingDistance = f.Int32(CatchingDistance);
        ExorcismTimeBonus = f.Int32(ExorcismTimeBonus);
        ResistanceAttackDamage = f.Int32(ResistanceAttackDamage);
        ExorcismResistanceAttackDamage = f.Int32(ExorcismResistanceAttackDamage);
        ChestDistance = f.Int32(ChestDistance);
        EnergyRestorePerMin = f.Int32(EnergyRestorePerMin);
        StoneEnergyRestorePerMin = f.Int32(StoneEnergyRestorePerMin);
        HumanWorldSpeed = f.Float32(HumanWorldSpeed);
        StoneWorldSpeed = f.Float32(StoneWorldSpeed);
        NoEnergyStoneWorldSpeed = f.Float32(NoEnergyStoneWorldSpeed);
        IsUnavailable = f.Bool(IsUnavailable);
        Unlock = f.Record(Unlock);
    }
}
