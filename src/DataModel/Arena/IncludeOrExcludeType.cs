/*
 * Decides how an arena filter treats its list; Include, 0, is what an unset filter has.
 */
namespace RuvAzor.Data;

public enum IncludeOrExcludeType
{
    Include = 0,
    Exclude = 1,
}
