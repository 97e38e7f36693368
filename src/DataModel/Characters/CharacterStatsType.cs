namespace RuvAzor.Data;

/// <summary>What characters, pets and the player's progress make better.</summary>
public enum CharacterStatsType
{
    None = 0,
    BaseDamage = 1,
    AirDamage = 2,
    WaterDamage = 3,
    FireDamage = 4,
    Time = 5,
    CatchDist = 6,
    ChestDist = 7,
    EnergyRestore = 8,
    StoneEnergyRestore = 9,
    StoneWorldSpeed = 10,
    HumanWorldSpeed = 11,
}
