/*
 * Describes a portal: the layer it is seen on, the layer it leads to, its prefab and its distances
 * from the avatar. Fields handles both reading and writing, so its order fixes the binary form.
 * The localized texts are left out of that form and of JSON, and start empty.
 */
using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>A way from one layer of the map to another.</summary>
[BinSerializable("8ff674f5-a508-4339-a2ce-a6a709f0bd62")]
public class PortalData : Record, IPrefabSettingsRef, IGameDataItem
{
    [PrimaryKey]
    public long DataId { get; set; }

    public bool AvailableToPlayer { get; set; }

    /// <summary>
    /// Unset layers are both Ground, since that member is 0.
    /// </summary>
    public MapLayerType VisibleInMapLayerType { get; set; }

    public MapLayerType TransitionToMapLayerType { get; set; }

    public string PrefabName { get; set; } = "";

    /// <summary>The portal moves after an avatar that goes farther away.</summary>
    public int MaxVisibleDistance { get; set; }

    public int MinVisibleDistance { get; set; }

    [BinIgnore, JsonIgnore]
    public string LocName { get; set; } = "";

    [BinIgnore, JsonIgnore]
    public string LocDescription { get; set; } = "";

    [BinIgnore, JsonIgnore]
    public string LocAddDescription { get; set; } = "";

    public override string ToString() => $"[#{DataId} {LocName}]";

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        AvailableToPlayer = f.Bool(AvailableToPlayer);
        // The visible layer precedes the target layer; both are the same enum, so swapping them
        // would silently reverse the portal.
        VisibleInMapLayerType = f.Enum(VisibleInMapLayerType);
        TransitionToMapLayerType = f.Enum(TransitionToMapLayerType);
        PrefabName = f.Text(PrefabName);
        // The maximum is stored before the minimum, and both are Int32, so a swap would raise no
        // error.
        MaxVisibleDistance = f.Int32(MaxVisibleDistance);
        MinVisibleDistance = f.Int32(MinVisibleDistance);
    }
}
