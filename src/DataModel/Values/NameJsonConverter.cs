using System.Globalization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>A name value in JSON: its name as a text.</summary>
public sealed class NameJsonConverter<T> : JsonConverter<T>
    where T : struct, INameValue<T>
{
    public override void WriteJson(JsonWriter writer, T value, JsonSerializer serializer) => writer.WriteValue(value.Name);

    public override T ReadJson(
        JsonReader reader, Type objectType, T existingValue, bool hasExistingValue, JsonSerializer serializer) =>
        reader.Value is { } value
            ? T.FromName(Convert.ToString(value, CultureInfo.InvariantCulture)!)
            : throw new FormatException($"Error parsing {typeof(T).Name} from ''");
}
