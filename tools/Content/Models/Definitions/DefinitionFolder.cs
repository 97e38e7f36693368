namespace ContentTool.Models.Definitions;

/// <summary>The folders below <c>content/</c> that hold definitions of models.</summary>
public static class DefinitionFolder
{
    public static readonly IReadOnlyList<string> All = ["creatures", "people", "pets", "items"];
}
