using RuvAzor.Data;
using RuvAzor.Host;

namespace Play;

/// <summary>Species by the names of their models.</summary>
internal static class Species
{
    private const string Suffix = "View";

    /// <exception cref="ScriptException">There is none; the message says what there is.</exception>
    public static CreatureData Find(string name) =>
        StaticData.S.Creatures.Values.FirstOrDefault(x => x.ViewPrefabName.StartsWith(name + Suffix, StringComparison.OrdinalIgnoreCase))
        ?? throw new ScriptException($"there is no species '{name}'{Suggestion.For(name, StaticData.S.Creatures.Values.Select(x => x.ViewPrefabName[..^Suffix.Length]))}");
}
