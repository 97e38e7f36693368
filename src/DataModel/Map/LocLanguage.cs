/*
 * Lists the text languages; an unset value is 0 and therefore EN.
 */
namespace RuvAzor.Data;

public enum LocLanguage
{
    EN = 0,
    RU = 1,
    DE = 2,
    FR = 3,
}
