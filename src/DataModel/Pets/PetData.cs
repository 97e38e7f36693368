using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>One species of pet; its parameters are added to those of the character.</summary>
[BinSerializable("8ed48b94-38a6-45e0-9fce-ce60b562f092")]
public class PetData : Record, IPrefabSettingsRef, IGameDataItem, ICalculatedValuesHolder, IPetParameters
{
    [PrimaryKey]
    public long DataId { get; set; }

    public bool AvailableToPlayer { get; set; }

    public string PrefabName { get; set; } = "";

    /// <summary>The resource that counts the player's copies of the pet.</summary>
    public ResourceType PetType { get; set; }

    /// <summary>The pause between two digs.</summary>
    public RangeF DigCoolDownSec { get; set; }

    /// <summary>The chance that a dig finds something, in percent.</summary>
    public float Probability { get; set; }

    /// <summary>What the player gets for picking up a find.</summary>
    public RewardDataList? Rewards { get; set; }

    /// <summary>How far from the avatar the pet digs.</summary>
    public RangeF DigRadius { get; set; }

    /// <summary>The pet rests while this many of its finds lie on the map.</summary>
    public long DigItemsLimit { get; set; }

    public int BaseLevel { get; set; }

    /// <summary>The player level from which the pet can be upgraded.</summary>
    public int NeedLevel { get; set; }

    /// <summary>The highest level; 0 for no limit.</summary>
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

    [BinIgnore, JsonIgnore]
    public string LocPetName { get; set; } = "";

    [BinIgnore, JsonIgnore]
    public string LocPetDescription { get; set; } = "";

    [BinIgnore, JsonIgnore]
    public string LocWhereFindDesc { get; set; } = "";

    [BinIgnore, JsonIgnore]
    public string AbilityLocName { get; set; } = "";

    [BinIgnore, JsonIgnore]
    public string AbilityLocDescription { get; set; } = "";

    public void CalculateValues(FullClientData data)
    {
    }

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
