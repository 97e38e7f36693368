namespace RuvAzor.Data;

public static class LocLanguageExtensions
{
    /// <summary>For records that hold a text in every language.</summary>
    public static string Choose(this LocLanguage language, string english, string russian, string german, string french) => language switch
    {
        LocLanguage.RU => russian,
        LocLanguage.DE => german,
        LocLanguage.FR => french,
        _ => english,
    };

    /// <summary>Which form of a word follows a number: the first stands for one, Russian has another one for a few.</summary>
    public static int FormFor(this LocLanguage language, long number) => language switch
    {
        LocLanguage.RU => (number % 10, number % 100) switch
        {
            (_, >= 11 and <= 14) => 2,
            (1, _) => 0,
            (2 or 3 or 4, _) => 1,
            _ => 2,
        },
        LocLanguage.FR => number < 2 ? 0 : 1,
        _ => number == 1 ? 0 : 1,
    };
}
