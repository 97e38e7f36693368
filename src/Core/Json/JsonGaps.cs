using Newtonsoft.Json;

namespace LibCore.Json;

/// <summary>For texts that people write.</summary>
public static class JsonGaps
{
    /// <summary>A comma too many leaves a gap in a list, and null takes the place of what a record can't do without.</summary>
    /// <exception cref="JsonException">There is such a gap, or no JSON; the message says where.</exception>
    public static void Refuse(string json)
    {
        using var reader = new JsonTextReader(new StringReader(json));
        while (reader.Read())
        {
            if (reader.TokenType is JsonToken.Null or JsonToken.Undefined)
                throw new JsonSerializationException($"Something is missing. Path '{reader.Path}', line {reader.LineNumber}.");
        }
    }
}
