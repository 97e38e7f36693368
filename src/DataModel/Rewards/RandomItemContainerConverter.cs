/*
 * Converts a weighted choice to and from a bare JSON array. Reading goes through the array
 * constructor of RandomItemContainer, which works out the normalized weights and their sum, so
 * neither has to be in the JSON.
 */
using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>A choice by weight in JSON: the array of its items.</summary>
public sealed class RandomItemContainerConverter : JsonConverter<RandomItemContainer>
{
    public override RandomItemContainer ReadJson(
        JsonReader reader, Type objectType, RandomItemContainer? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        try
        {
            // This exception is caught below too, and becomes the inner one of the error that
            // quotes the token.
            return reader.TokenType == JsonToken.StartArray
                ? new RandomItemContainer(serializer.Deserialize<RandomItemData[]>(reader))
                : throw new FormatException("An array of items is expected");
        }
        catch (Exception ex)
        {
            throw new FormatException($"Error parsing RandomItemContainer from '{reader.Value}'", ex);
        }
    }

    public override void WriteJson(JsonWriter writer, RandomItemContainer? value, JsonSerializer serializer) =>
        serializer.Serialize(writer, value!.Items);
}
