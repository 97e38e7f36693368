/*
 * The values of a character's ElementsType, with None as the default.
 */
namespace RuvAzor.Data;

[EditorEnum]
public enum CharacterElementsType
{
    None = 0,
    Air = 1,
    Water = 2,
    Fire = 3,
    Student = 4,
}
