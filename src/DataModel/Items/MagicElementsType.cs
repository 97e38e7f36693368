/*
 * Numbers the elements 1 to 3 in GetMagic's order, with None outside.
 */
namespace RuvAzor.Data;

[EditorEnum]
public enum MagicElementsType
{
    None = 0,
    Air = 1,
    Water = 2,
    Fire = 3,
}
