/*
 * Keeps a full set of sixteen numbers behind IPetParameters for a player who has no pet. Nothing
 * here fills, checks or limits them, so a number that is left out stays zero. Unlike
 * DefaultCharacterParams, it stores the exorcism numbers in the binary form as well.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>What a player without a pet has.</summary>
public class DefaultPetParameters : Record, IPetParameters
{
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

    /// <summary>
    /// All sixteen numbers pass through here, in the order in which they are declared. The stream
    /// gets no names, so swapping two calls of the same type would silently swap their values in
    /// data already written.
    /// </summary>
    protected override void Fields(FieldStream f)
    {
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
    }
}
