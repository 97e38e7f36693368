using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>Keeps an id that opens doors out of every log: in JSON there are stars in its place.</summary>
public sealed class MaskedJsonConverter : JsonConverter
{
    public override bool CanRead => false;

    public override bool CanConvert(Type objectType) => true;

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => writer.WriteValue("***");

    public override object ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer) =>
        throw new NotSupportedException();
}
