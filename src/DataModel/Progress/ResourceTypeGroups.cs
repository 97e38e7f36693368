/*
 * Lists the groups for ResourceData.Group; a resource without a set group counts as Consumables,
 * 0.
 */
namespace RuvAzor.Data;

public enum ResourceTypeGroups
{
    Consumables = 0,
    MagicalItems = 1,
    Stones = 2,
    Equipment = 3,
    Pets = 4,
}
