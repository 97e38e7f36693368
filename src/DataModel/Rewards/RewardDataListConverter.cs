/*
 * Converts a reward list between JSON and its two forms, entries in place or a preset number. A
 * list read from a number is empty at first and waits in the queue of the reading thread, so
 * GameDataBindable.ResolveAll must run on that same thread once the presets are loaded.
 */
using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>A reward list in JSON: an array of rewards, or the number of a preset.</summary>
public sealed class RewardDataListConverter : JsonConverter<RewardDataList>
{
    public override RewardDataList ReadJson(
        JsonReader reader, Type objectType, RewardDataList? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        try
        {
            return reader.TokenType == JsonToken.StartArray
                ? new RewardDataList(serializer.Deserialize<RewardData[]>(reader))
                : new RewardDataList(serializer.Deserialize<long>(reader));
        }
        catch (Exception ex)
        {
            throw new FormatException(
                $"Error parsing RewardDataList from '{reader.Value}' - mut be array of rewards or rewardPreset# (number)", ex);
        }
    }

    public override void WriteJson(JsonWriter writer, RewardDataList? value, JsonSerializer serializer)
    {
        // A resolved list is still written as its number, which keeps the shared entries out of
        // each list. A list built from an array has PresetRef 0 and writes its entries.
        if (value!.PresetRef > 0)
            writer.WriteValue(value.PresetRef);
        else
            serializer.Serialize(writer, value.ItemsList);
    }
}
