using System.Numerics;
using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>A character that the player can choose. What it leaves at zero it takes from the default character.</summary>
[BinSerializable("37741b25-ac32-426a-bf43-d35f451ff69b")]
public class CharacterData : Record, IPrefabSettingsRef, IGameDataItem, ICharacterParameters, ICalculatedValuesHolder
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

    /// <summary>Shown, but not for hire.</summary>
    public bool IsUnavailable { get; set; }

    /// <summary>What unlocking takes; nothing when missing.</summary>
    public ResPriceData? Unlock { get; set; }

    [BinIgnore, JsonIgnore]
    public string LocName { get; set; } = "";

    [BinIgnore, JsonIgnore]
    public string LocAbilityDesc { get; set; } = "";

    public void CalculateValues(FullClientData data)
    {
        var d = data.Settings.DefaultCharacterParams;
        BaseDamage = ValueOr(d.BaseDamage, BaseDamage);
        ExorcismDamage = ValueOr(d.ExorcismDamage, ExorcismDamage);
        AirDamage = ValueOr(d.AirDamage, AirDamage);
        WaterDamage = ValueOr(d.WaterDamage, WaterDamage);
        FireDamage = ValueOr(d.FireDamage, FireDamage);
        CatchingTimeBonus = ValueOr(d.CatchingTimeBonus, CatchingTimeBonus);
        CatchingDistance = ValueOr(d.CatchingDistance, CatchingDistance);
        ExorcismTimeBonus = ValueOr(d.ExorcismTimeBonus, ExorcismTimeBonus);
        ResistanceAttackDamage = ValueOr(d.ResistanceAttackDamage, ResistanceAttackDamage);
        ExorcismResistanceAttackDamage = ValueOr(d.ExorcismResistanceAttackDamage, ExorcismResistanceAttackDamage);
        ChestDistance = ValueOr(d.ChestDistance, ChestDistance);
        EnergyRestorePerMin = ValueOr(d.EnergyRestorePerMin, EnergyRestorePerMin);
        StoneEnergyRestorePerMin = ValueOr(d.StoneEnergyRestorePerMin, StoneEnergyRestorePerMin);
        HumanWorldSpeed = ValueOr(d.HumanWorldSpeed, HumanWorldSpeed);
        StoneWorldSpeed = ValueOr(d.StoneWorldSpeed, StoneWorldSpeed);
        NoEnergyStoneWorldSpeed = ValueOr(d.NoEnergyStoneWorldSpeed, NoEnergyStoneWorldSpeed);
    }

    public override string ToString() => $"[#{DataId} {ElementsType}]";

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

    private static T ValueOr<T>(T missing, T value)
        where T : INumber<T> => T.IsZero(value) ? missing : value;
}
