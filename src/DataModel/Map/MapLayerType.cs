/*
 * Names the map's worlds; MapLayerData uses the number as its DataId.
 */
namespace RuvAzor.Data;

public enum MapLayerType
{
    Ground = 0,
    StoneWorld = 1,
}
