/*
 * Selects which meaning the colours and shape numbers of a DecalData take.
 */
namespace SceneEngine.Models;

public enum DecalKind
{
    Eye = 0,
    Mouth = 1,
    Blush = 2,
    Mark = 3,
}
