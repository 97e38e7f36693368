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
}
