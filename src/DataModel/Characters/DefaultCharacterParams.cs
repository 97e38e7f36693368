/*
 * Supplies the fallback numbers that CharacterData.CalculateValues puts where a character has
 * zero, and is a full ICharacterParameters itself. Fields covers thirteen of its sixteen numbers.
 * The three for exorcism live only in the authored form, so characters must take them over before
 * the data goes binary.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>What a player without a character has.</summary>
public class DefaultCharacterParams : Record, ICharacterParameters
{
    public int BaseDamage { get; set; }

    // The three of exorcism serve the characters while they are authored; the binary form leaves them out.
    [BinIgnore]
    public int ExorcismDamage { get; set; }

    public int AirDamage { get; set; }

    public int WaterDamage { get; set; }

    public int FireDamage { get; set; }

    public int CatchingTimeBonus { get; set; }

    public int CatchingDistance { get; set; }

    [BinIgnore]
    public int ExorcismTimeBonus { get; set; }

    public int ResistanceAttackDamage { get; set; }

    [BinIgnore]
    public int ExorcismResistanceAttackDamage { get; set; }

    public int ChestDistance { get; set; }

    public int EnergyRestorePerMin { get; set; }

    public int StoneEnergyRestorePerMin { get; set; }

    public float HumanWorldSpeed { get; set; }

    public float StoneWorldSpeed { get; set; }

    public float NoEnergyStoneWorldSpeed { get; set; }

    /// <summary>
    /// Skips exactly the BinIgnore properties. After a binary read into a new object those three
    /// are zero, while the order of the remaining calls fixes which number is which.
    /// </summary>
    protected override void Fields(FieldStream f)
    {
        BaseDamage = f.Int32(BaseDamage);
        AirDamage = f.Int32(AirDamage);
        WaterDamage = f.Int32(WaterDamage);
        FireDamage = f.Int32(FireDamage);
        CatchingTimeBonus = f.Int32(CatchingTimeBonus);
        CatchingDistance = f.Int32(CatchingDistance);
        ResistanceAttackDamage = f.Int32(ResistanceAttackDamage);
        ChestDistance = f.Int32(ChestDistance);
        EnergyRestorePerMin = f.Int32(EnergyRestorePerMin);
        StoneEnergyRestorePerMin = f.Int32(StoneEnergyRestorePerMin);
        HumanWorldSpeed = f.Float32(HumanWorldSpeed);
        StoneWorldSpeed = f.Float32(StoneWorldSpeed);
        NoEnergyStoneWorldSpeed = f.Float32(NoEnergyStoneWorldSpeed);
    }
}
