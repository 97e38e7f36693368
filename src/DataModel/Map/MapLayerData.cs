using LibCore.Serialization;

namespace RuvAzor.Data;

public class MapLayerData : Record
{
    [PrimaryKey]
    public MapLayerType Type { get; set; }

    public string PrefabName { get; set; } = "";

    public bool ManualMovement { get; set; }

    public float GPSMovementTime { get; set; }

    public ResourceType? EnergyType { get; set; }

    public MovementData? Normal { get; set; }

    public MovementData? Fast { get; set; }

    public MovementData? NoEnergy { get; set; }

    public int QuestsMaxAmountPerDay { get; set; }

    protected override void Fields(FieldStream f)
    {
        Type = f.Enum(Type);
        PrefabName = f.Text(PrefabName);
        ManualMovement = f.Bool(ManualMovement);
        GPSMovementTime = f.Float32(GPSMovementTime);
        EnergyType = f.Optional(EnergyType, static (s, x) => s.ResourceType(x));
        Normal = f.Record(Normal);
        Fast = f.Record(Fast);
        NoEnergy = f.Record(NoEnergy);
        QuestsMaxAmountPerDay = f.Int32(QuestsMaxAmountPerDay);
    }
}
