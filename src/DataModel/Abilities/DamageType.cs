/*
 * Names the kinds of damage; All, 3, has the bits of Physical and Magic together.
 */
namespace RuvAzor.Data;

public enum DamageType
{
    Physical = 1,
    Magic = 2,
    All = 3,
}
