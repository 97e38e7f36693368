using LibCore.Json;
using Newtonsoft.Json.Linq;

namespace RuvAzor.Data;

/// <summary>The JSON objects of a family name their class by its first words: <c>"Type": "WinXBattles"</c>.</summary>
public abstract class ShortNameResolver(string tag, string family, string ending, Func<string, string> getClassName)
    : IJsonDynamicConverterResolver
{
    public Type GetType(JObject jsonObject)
    {
        string name = getClassName(jsonObject[tag]?.ToString().Trim() ?? "");
        return Types.GetType(name) ?? throw new InvalidOperationException($"Unknown {family} typeName '{name}'");
    }

    public void WriteType(JObject jsonObject, Type t) => jsonObject[tag] = t.Name.Replace(ending, "", StringComparison.Ordinal);
}
