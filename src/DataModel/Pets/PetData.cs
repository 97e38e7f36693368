using LibCore.Serialization;

namespace RuvAzor.Data;

public class PetData : Record
{
    [PrimaryKey]
    public long DataId { get; set; }

    public bool AvailableToPlayer { get; set; }

    public string PrefabName { get; set; } = "";

    public ResourceType PetType { get; set; }

    public RangeF DigCoolDownSec { get; set; }

    public float Probability { get; set; }

    public RewardDataList? Rewards { get; set; }

    public RangeF DigRadius { get; set; }

    public long DigItemsLimit { get; set; }

    public int BaseLevel { get; set; }

    public int NeedLevel { get; set; }

    public int NumUpgrades { get; set; }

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

    public PetAbilityData? BasicAbility { get; set; }

    public string AbilityFxPrefabName { get; set; } = "";

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        AvailableToPlayer = f.Bool(AvailableToPlayer);
        PrefabName = f.Text(PrefabName);
        PetType = f.ResourceType(PetType);
        DigCoolDownSec = f.RangeF(DigCoolDownSec);
        Probability = f.Float32(Probability);
        Rewards = f.Record(Rewards);
        DigRadius = f.RangeF(DigRadius);
        DigItemsLimit = f.Int64(DigItemsLimit);
        BaseLevel = f.Int32(BaseLevel);
        NeedLevel = f.Int32(NeedLevel);
        NumUpgrades = f.Int32(NumUpgrades);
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
        BasicAbility = f.Record(BasicAbility);
        AbilityFxPrefabName = f.Text(AbilityFxPrefabName);
    }
}
