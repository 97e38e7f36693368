/*
 * Holds one playable character's look, combat numbers, speeds and unlock price. Authored records
 * may leave numbers at zero; CalculateValues then fills those from the settings'
 * DefaultCharacterParams through ValueOr. Run it before reading the numbers through
 * ICharacterParameters, since until then a zero can mean not given. Fields moves the stored
 * properties to and from a stream, filled numbers included, while the localized texts stay out of
 * it.
 */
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

    /// <summary>
    /// Neither the binary nor the JSON form carries this text, so it stays empty until other code
    /// sets it.
    /// </summary>
    [BinIgnore, JsonIgnore]
    public string LocName { get; set; } = "";

    [BinIgnore, JsonIgnore]
    public string LocAbilityDesc { get; set; } = "";

    /// <summary>
    /// Replaces each zero with the default's value and leaves other values, negatives included, as
    /// authored. A second run keeps what the first one filled with a non-zero value, so later
    /// changes to the defaults don't reach those numbers.
    /// </summary>
    public void CalculateValues(FullClientData data)
    {
        var d = data.Settings.DefaultCharacterParams;
        BaseDamage = ValueOr(BaseDamage, d.BaseDamage);
        // The three exorcism defaults are missing from the binary form of DefaultCharacterParams,
        // so this fill needs the authored defaults; after a binary load they would still be zero.
        ExorcismDamage = ValueOr(ExorcismDamage, d.ExorcismDamage);
        AirDamage = ValueOr(AirDamage, d.AirDamage);
        WaterDamage = ValueOr(WaterDamage, d.WaterDamage);
        FireDamage = ValueOr(FireDamage, d.FireDamage);
        CatchingTimeBonus = ValueOr(CatchingTimeBonus, d.CatchingTimeBonus);
        CatchingDistance = ValueOr(CatchingDistance, d.CatchingDistance);
        ExorcismTimeBonus = ValueOr(ExorcismTimeBonus, d.ExorcismTimeBonus);
        ResistanceAttackDamage = ValueOr(ResistanceAttackDamage, d.ResistanceAttackDamage);
        ExorcismResistanceAttackDamage = ValueOr(ExorcismResistanceAttackDamage, d.ExorcismResistanceAttackDamage);
        ChestDistance = ValueOr(ChestDistance, d.ChestDistance);
        EnergyRestorePerMin = ValueOr(EnergyRestorePerMin, d.EnergyRestorePerMin);
        StoneEnergyRestorePerMin = ValueOr(StoneEnergyRestorePerMin, d.StoneEnergyRestorePerMin);
        HumanWorldSpeed = ValueOr(HumanWorldSpeed, d.HumanWorldSpeed);
        StoneWorldSpeed = ValueOr(StoneWorldSpeed, d.StoneWorldSpeed);
        NoEnergyStoneWorldSpeed = ValueOr(NoEnergyStoneWorldSpeed, d.NoEnergyStoneWorldSpeed);
    }

    public override string ToString() => $"[#{DataId} {ElementsType}]";

    /// <summary>
    /// No names are passed, so the order of the calls is what tells the fields apart; keep it in
    /// step with data already written.
    /// </summary>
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

    /// <summary>
    /// Zero stands for not given, for int and float alike through INumber. With a default of 50, a
    /// 0 becomes 50 and a 70 stays 70; a real zero therefore can't be authored while the default is
    /// non-zero.
    /// </summary>
    private static T ValueOr<T>(T value, T other)
        where T : INumber<T> => T.IsZero(value) ? other : value;
}
