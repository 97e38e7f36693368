/*
 * Pairs an ability type with its level. CollectedCreatureInfoExtensions.GetAbility returns the
 * first entry of a type, so keep one entry per type.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("3fefb0ae-cfaa-4d75-954e-354ea1cfff7a")]
public class CreatureAbilityInfo
{
    public CreatureAbilityInfo()
    {
    }

    public CreatureAbilityInfo(CreatureAbilityType type, int level)
    {
        Type = type;
        Level = level;
    }

    public CreatureAbilityType Type { get; set; }

    public int Level { get; set; }

    public override string ToString() => $"[#{Type} Lv={Level}]";
}
