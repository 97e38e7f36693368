using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace ContentTool.Parameters;

/// <summary>An asset put together from what many share and what is its own; later layers win, lists are replaced whole.</summary>
internal static class LayeredAsset
{
    /// <summary>The key of what all others in a table share.</summary>
    public const string Shared = "*";

    private static readonly JsonMergeSettings Settings = new() { MergeArrayHandling = MergeArrayHandling.Replace };

    public static JObject ReadTable(string file)
    {
        using var reader = new JsonTextReader(new StringReader(File.ReadAllText(file)));
        try
        {
            return JObject.Load(reader, new JsonLoadSettings { DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error });
        }
        catch (JsonException ex)
        {
            throw new InvalidDataException($"{file}: {ex.Message}", ex);
        }
    }

    /// <summary>Words in braces stand for the values given.</summary>
    public static byte[] Write(IEnumerable<JToken?> layers, params (string Word, string Value)[] words)
    {
        var asset = new JObject();
        foreach (var layer in layers.OfType<JObject>())
            asset.Merge(layer, Settings);
        string text = words.Aggregate(
            asset.ToString(Formatting.None), (x, word) => x.Replace($"{{{word.Word}}}", word.Value, StringComparison.Ordinal));
        return Encoding.UTF8.GetBytes(text);
    }
}
