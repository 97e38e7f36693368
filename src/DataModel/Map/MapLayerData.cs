using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>One of the worlds that the map shows.</summary>
public class MapLayerData : Record, IPrefabSettingsRef
{
    [PrimaryKey]
    public MapLayerType Type { get; set; }

    public string PrefabName { get; set; } = "";

    public bool ManualMovement { get; set; }

    /// <summary>How many seconds the avatar takes to a new position.</summary>
    public float GPSMovementTime { get; set; }

    /// <summary>What moving costs, if anything.</summary>
    public ResourceType? EnergyType { get; set; }

    public MovementData? Normal { get; set; }

    public MovementData? Fast { get; set; }

    /// <summary>How the avatar moves once the energy is spent.</summary>
    public MovementData? NoEnergy { get; set; }

    public int QuestsMaxAmountPerDay { get; set; }

    [JsonIgnore]
    public long DataId => (long)Type;

    [BinIgnore, JsonIgnore]
    public string LocName { get; set; } = "";

    public override string ToString() => $"[#{Type}]";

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
