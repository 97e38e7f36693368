/*
 * Sorts accounts into users and two kinds of tester; an unset value of 0 matches none.
 */
namespace RuvAzor.Data;

[EditorEnum]
public enum PlayerAccountType
{
    User = 1,
    InternalTester = 2,
    ExternalTester = 3,
}
