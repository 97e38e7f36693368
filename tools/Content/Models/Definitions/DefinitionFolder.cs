namespace ContentTool.Models.Definitions;

/// <summary>The folders below <c>content/</c> that hold definitions of models.</summary>
public static class DefinitionFolder
{
    /// <summary>What stands somewhere in the game.</summary>
    public static readonly IReadOnlyList<string> Placed = ["creatures", "people", "pets", "items"];

    /// <summary>What is only seen on pictures: what the player owns and buys.</summary>
    public const string Pictured = "treasures";

    public static readonly IReadOnlyList<string> All = [.. Placed, Pictured];
}
