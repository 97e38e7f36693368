/*
 * Tells whether a group is shown; an unset 0 is neither member.
 */
namespace RuvAzor.Data;

public enum GroupVisibilityType
{
    Visible = 1,
    Invisible = 2,
}
