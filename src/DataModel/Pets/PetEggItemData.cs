/*
 * Describes an egg item: the pet it refers to, its incubation times and its prefab. Fields passes
 * these values through the stream in a fixed order.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>An egg: it hatches after several sessions of incubation.</summary>
[BinSerializable("0e12328f-6587-430d-a62a-bf50932e7928")]
public class PetEggItemData : Record, IConsumableItemDataEx
{
    [PrimaryKey]
    public long DataId { get; set; }

    /// <summary>
    /// Times here are in hours, while ProfileBase.IncubationTimeSpendSeconds counts seconds, so 2
    /// hours here compare with 7200 there.
    /// </summary>
    public float IncubationTotalTimeHours { get; set; }

    public float IncubationSessionTimeHours { get; set; }

    /// <summary>The pause before the incubation can be sped up again.</summary>
    public float IncubationSpeedUpCoolDownTimeHours { get; set; }

    public long PetId { get; set; }

    public string EggPrefabName { get; set; } = "";

    protected override void Fields(FieldStream f)
    {
        // Keep the order of these calls, as they pass values without field names.
        DataId = f.Int64(DataId);
        IncubationTotalTimeHours = f.Float32(IncubationTotalTimeHours);
        IncubationSessionTimeHours = f.Float32(IncubationSessionTimeHours);
        IncubationSpeedUpCoolDownTimeHours = f.Float32(IncubationSpeedUpCoolDownTimeHours);
        PetId = f.Int64(PetId);
        EggPrefabName = f.Text(EggPrefabName);
    }
}
