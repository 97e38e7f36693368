using LibCore.Serialization;

namespace RuvAzor.Data;

public class PetEggItemData : Record
{
    [PrimaryKey]
    public long DataId { get; set; }

    public float IncubationTotalTimeHours { get; set; }

    public float IncubationSessionTimeHours { get; set; }

    public float IncubationSpeedUpCoolDownTimeHours { get; set; }

    public long PetId { get; set; }

    public string EggPrefabName { get; set; } = "";

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        IncubationTotalTimeHours = f.Float32(IncubationTotalTimeHours);
        IncubationSessionTimeHours = f.Float32(IncubationSessionTimeHours);
        IncubationSpeedUpCoolDownTimeHours = f.Float32(IncubationSpeedUpCoolDownTimeHours);
        PetId = f.Int64(PetId);
        EggPrefabName = f.Text(EggPrefabName);
    }
}
