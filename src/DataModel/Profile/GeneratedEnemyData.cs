/*
 * Describes one enemy of a mission's generated team with its scale, level, stars and ability
 * levels. Scale starts at 0, not 1, so whoever creates an entry must fill it.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("1ded2a07-7b26-4671-b355-0bccbb535453")]
public class GeneratedEnemyData
{
    public long DataRef { get; set; }

    public float Scale { get; set; }

    public bool IsLeader { get; set; }

    public int Level { get; set; }

    public int Stars { get; set; }

    public int UltimateAbilityLevel { get; set; }

    public int AdditionalAbilityLevel { get; set; }
}
