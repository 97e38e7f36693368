using Newtonsoft.Json;

namespace LibCore.Json;

/// <summary>An interval in JSON: a bare number when both ends are equal, else an array of the two.</summary>
public abstract class JsonIntervalConverter<T, TNumber> : JsonConverter
    where T : struct
    where TNumber : struct
{
    protected abstract string NumberName { get; }

    public sealed override bool CanConvert(Type objectType) => objectType == typeof(T);

    public sealed override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        var (min, max) = Ends((T)value!);
        if (min.Equals(max))
        {
            writer.WriteValue(min);
            return;
        }

        writer.WriteStartArray();
        writer.WriteValue(min);
        writer.WriteValue(max);
        writer.WriteEndArray();
    }

    public sealed override object ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        try
        {
            if (reader.TokenType == JsonToken.StartArray && serializer.Deserialize<TNumber[]>(reader) is { Length: > 0 } ends)
                return Create(ends[0], ends.Length > 1 ? ends[1] : ends[0]);
            if (TryRead(reader, out var value))
                return Create(value, value);
            throw new FormatException(
                $"Wrong data for {typeof(T).Name} type in a json, expected {NumberName} or [min, max] but found '{reader.Value}'");
        }
        catch (Exception ex)
        {
            throw new FormatException($"Error parsing Range from '{reader.Value}'", ex);
        }
    }

    protected abstract (TNumber Min, TNumber Max) Ends(T value);

    protected abstract T Create(TNumber from, TNumber to);

    protected abstract bool TryRead(JsonReader reader, out TNumber value);
}
