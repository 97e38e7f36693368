using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("3fefb0ae-cfaa-4d75-954e-354ea1cfff7a")]
public class CreatureAbilityInfo
{
    public CreatureAbilityType Type { get; set; }

    public int Level { get; set; }
}
