/*
 * Checks how upgrade prices are read from JSON, either as amounts listed by resource or as the
 * number of a preset that is filled in later. A preset number needs a second step:
 * GameDataBindable.ResolveAll looks it up in the loaded data.
 */
using Newtonsoft.Json;
using RuvAzor.Data;

namespace DataModelTests.Abilities;

public class UpgradePriceListTests
{
    /// <summary>
    /// Amounts at the same index form one step. A repeated resource is added up, so Exp gives 1 + 3
    /// = 4 and 2 + 4 = 6.
    /// </summary>
    [Theory]
    [InlineData("""{ "SoftCurrency": [10, 20], "MagicCrystals": [0, 5] }""", "[SoftCurrency 10][MagicCrystals 0],[SoftCurrency 20][MagicCrystals 5]")]
    [InlineData("""{ "Exp": [1, 2], "Exp": [3, 4] }""", "[Exp 4],[Exp 6]")]
    [InlineData("{}", "")]
    [InlineData("42", "[Exp 7]")]
    public void Prices_are_written_by_resource_or_taken_from_a_preset(string json, string steps)
    {
        // The binding state is static, so it is cleared before reading; resolving must come after
        // reading, once the data with preset 42 exists.
        GameDataBindable.Reset();
        var prices = JsonConvert.DeserializeObject<UpgradePriceList>(json)!;
        var preset = new UpgradePriceLevel { Resources = [new() { Type = ResourceType.Exp, Amount = 7 }] };
        var data = new FullClientData { UpgradePricePresets = { [42] = new() { UpgradePrices = new UpgradePriceList([preset]) } } };
        GameDataBindable.ResolveAll(data);
        Assert.Equal(steps, string.Join(',', prices.ItemsList.Select(x => string.Concat(x.Resources))));
    }

    /// <summary>
    /// The lists must be equally long, since each index is one step. Broken JSON also ends as a
    /// FormatException and not as Newtonsoft's own exception.
    /// </summary>
    [Theory]
    [InlineData("""{ "SoftCurrency": [10, 20], "MagicCrystals": [5] }""")]
    [InlineData("""{ "SoftCurrency": 10 }""")]
    [InlineData("[1]")]
    [InlineData("{")]
    public void Other_json_is_refused(string json) =>
        Assert.StartsWith(
            "Error parsing UpgradePriceList from '",
            Assert.Throws<FormatException>(() => JsonConvert.DeserializeObject<UpgradePriceList>(json)).Message,
            StringComparison.Ordinal);
}
