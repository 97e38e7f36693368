namespace ContentTool.Texts;

/// <summary>One text in every language, in their order, and where it is written. Texts of the interface belong to no entity.</summary>
public sealed record AuthoredText(string File, int Line, string? Entity, string Key, string[] Translations)
{
    public string Position => $"localization/{File}({Line}): error: {Entity} {Key}";
}
