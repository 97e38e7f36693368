/*
 * Values for ResourceParameters.inventoryMode, which is Never unless an asset sets it.
 */
namespace OrvikClient.Data;

public enum InventoryDisplayMode
{
    Never = 0,
    OnlyIfNotZero = 1,
    Always = 2,
}
