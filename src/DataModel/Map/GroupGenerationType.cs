/*
 * Selects where a group's points are generated; 0 is no member.
 */
namespace RuvAzor.Data;

public enum GroupGenerationType
{
    Local = 1,
    Global = 2,
    NearPlayer = 3,
}
