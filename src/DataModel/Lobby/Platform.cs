/*
 * Numbers the platforms from 1, so an unset value matches none.
 */
namespace RuvAzor.Data;

public enum Platform
{
    WindowsDesktop = 1,
    iOS = 2,
    Android = 3,
}
