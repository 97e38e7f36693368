namespace RuvAzor.Data;

/// <summary>The languages of the game; the value is the index of a text among its translations.</summary>
public enum LocLanguage
{
    EN = 0,
    RU = 1,
    DE = 2,
    FR = 3,
}
