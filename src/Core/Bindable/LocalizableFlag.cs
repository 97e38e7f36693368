/*
 * Tells in a parameter's description whether it is localized; None applies when unset.
 */
namespace LibCore.Bindable;

public enum LocalizableFlag
{
    None = 0,
    Localized = 1,
}
