/*
 * Reads upgrade prices from either of two JSON forms. An object goes to ReadLevels, which turns
 * amounts listed by resource into levels that each list their resources, with PriceIn finding the
 * entry to fill. Any other token is read as the number of a preset. An error on either path leaves
 * as a FormatException.
 */
using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>Upgrade prices in JSON: for each resource its amounts step by step, or the number of a preset.</summary>
public sealed class UpgradePriceListConverter : JsonConverter<UpgradePriceList>
{
    private const int ExpectedResources = 3;

    public override UpgradePriceList ReadJson(
        JsonReader reader, Type objectType, UpgradePriceList? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        try
        {
            return reader.TokenType == JsonToken.StartObject
                ? new UpgradePriceList(ReadLevels(reader, serializer))
                : new UpgradePriceList(serializer.Deserialize<long>(reader));
        }
        catch (Exception ex)
        {
            // The cause is kept inside; reader.Value is what the reader stood on when it failed,
            // not the start of the prices.
            throw new FormatException(
                $"Error parsing UpgradePriceList from '{reader.Value}': mut be array of upgrade prices or upgradePricePreset# (number)", ex);
        }
    }

    public override void WriteJson(JsonWriter writer, UpgradePriceList? value, JsonSerializer serializer) =>
        throw new NotSupportedException("Upgrade prices have no JSON form to write");

    /// <summary>
    /// Starts on the opening brace. Amounts 5, 10 for resource A and 1, 2 for B give two levels: A
    /// 5 with B 1, then A 10 with B 2. An empty object gives null.
    /// </summary>
    private static UpgradePriceLevel[]? ReadLevels(JsonReader reader, JsonSerializer serializer)
    {
        UpgradePriceLevel[]? levels = null;
        while (reader.Read())
        {
            if (reader.TokenType == JsonToken.EndObject)
                return levels;
            if (reader.TokenType != JsonToken.PropertyName)
            {
                throw new FormatException(
                    $"Error of parsing UpgradePriceList from '{reader.Value}': reader.TokenType {reader.TokenType} is not PropertyName");
            }

            var resource = new ResourceType((string)reader.Value!);
            // Steps from the name to its array; Deserialize then stops on the closing bracket, so
            // the loop's next Read finds another name or the end.
            reader.Read();
            int[] amounts = serializer.Deserialize<int[]>(reader) ?? [];
            // The first resource fixes the number of steps, and later ones must match it.
            // ExpectedResources is only a starting capacity, so more resources still fit.
            levels ??= [.. amounts.Select(_ => new UpgradePriceLevel { Resources = new(ExpectedResources) })];
            if (amounts.Length != levels.Length)
                throw new FormatException($"{resource} has {amounts.Length} amounts for {levels.Length} steps");
            // Adding rather than assigning means that a resource named twice sums its amounts: 5
            // and then 3 give 8.
            foreach (var (level, amount) in levels.Zip(amounts))
                PriceIn(level, resource).Amount += amount;
        }

        // Reached only when the input ends before the closing brace.
        throw new FormatException("The prices have no end");
    }

    /// <summary>
    /// Returns the level's entry for the resource, adding one if there is none, so a level lists
    /// each resource once.
    /// </summary>
    private static ResPriceData PriceIn(UpgradePriceLevel level, ResourceType resource)
    {
        var price = level.Resources.Find(x => x.Type == resource);
        if (price == null)
            level.Resources.Add(price = new ResPriceData { Type = resource });
        return price;
    }
}
