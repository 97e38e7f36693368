/*
 * Gives CharacterData and DefaultCharacterParams one shape, so that code can read a chosen
 * character and the defaults alike. ICharacterParametersExtensions picks among the air, water and
 * fire damage by element, and the setters let values be filled in later.
 */
namespace RuvAzor.Data;

/// <summary>What a player character brings to catching, exorcism and movement.</summary>
public interface ICharacterParameters
{
    int BaseDamage { get; set; }

    int ExorcismDamage { get; set; }

    int AirDamage { get; set; }

    int WaterDamage { get; set; }

    int FireDamage { get; set; }

    int CatchingTimeBonus { get; set; }

    int CatchingDistance { get; set; }

    int ExorcismTimeBonus { get; set; }

    int ResistanceAttackDamage { get; set; }

    int ExorcismResistanceAttackDamage { get; set; }

    int ChestDistance { get; set; }

    int EnergyRestorePerMin { get; set; }

    int StoneEnergyRestorePerMin { get; set; }

    float HumanWorldSpeed { get; set; }

    float StoneWorldSpeed { get; set; }

    float NoEnergyStoneWorldSpeed { get; set; }
}
