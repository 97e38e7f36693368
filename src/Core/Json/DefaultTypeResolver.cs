using Newtonsoft.Json.Linq;

namespace LibCore.Json;

/// <summary>The full class name stands in a member of its own.</summary>
public sealed class DefaultTypeResolver : IJsonDynamicConverterResolver
{
    private const string Tag = "_className";

    public Type GetType(JObject jsonObject)
    {
        string name = jsonObject[Tag]?.ToString().Trim() ?? "";
        return Types.GetType(name) ?? throw new InvalidOperationException($"Cannot resolve typeName '{name}'");
    }

    public void WriteType(JObject jsonObject, Type t) => jsonObject[Tag] = t.FullName;
}
