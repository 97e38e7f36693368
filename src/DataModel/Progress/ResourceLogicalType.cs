/*
 * Sorts resources into default ones, dragon eggs and pets for ResourceData.LogicalType.
 */
namespace RuvAzor.Data;

public enum ResourceLogicalType
{
    Default = 0,
    DragonEgg = 1,
    Pet = 2,
}
