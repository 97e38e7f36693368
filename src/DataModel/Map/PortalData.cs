using LibCore.Serialization;

namespace RuvAzor.Data;

public class PortalData : Record
{
    [PrimaryKey]
    public long DataId { get; set; }

    public bool AvailableToPlayer { get; set; }

    public MapLayerType VisibleInMapLayerType { get; set; }

    public MapLayerType TransitionToMapLayerType { get; set; }

    public string PrefabName { get; set; } = "";

    public int MaxVisibleDistance { get; set; }

    public int MinVisibleDistance { get; set; }

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        AvailableToPlayer = f.Bool(AvailableToPlayer);
        VisibleInMapLayerType = f.Enum(VisibleInMapLayerType);
        TransitionToMapLayerType = f.Enum(TransitionToMapLayerType);
        PrefabName = f.Text(PrefabName);
        MaxVisibleDistance = f.Int32(MaxVisibleDistance);
        MinVisibleDistance = f.Int32(MinVisibleDistance);
    }
}
