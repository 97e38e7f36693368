using Newtonsoft.Json.Linq;

namespace LibCore.Json;

/// <summary>How the JSON objects of one polymorphic family name their class.</summary>
public interface IJsonDynamicConverterResolver
{
    Type? GetType(JObject jsonObject);

    void WriteType(JObject jsonObject, Type t);
}
