using System.Globalization;
using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>The texts of one record of the game data: its name, its description and so on.</summary>
public class EntityLocEntry : Record
{
    public string key { get; set; } = "";

    public LocEntry[] data { get; set; } = [];

    public static string MakeKey(LocCategory category, string id) => $"#{category}#{id}";

    public static string MakeKey(LocCategory category, long id) => MakeKey(category, Text(id));

    public static string MakeKey(LocCategory category, string id, string subId) => $"#{category}#{id}#{subId}";

    public static string MakeKey(LocCategory category, long id, long subId) => MakeKey(category, Text(id), Text(subId));

    /// <summary>The text of one attribute; the attribute's name between question marks when there is none.</summary>
    public string Get(LocLanguage language, string? locKey, params TagReplacement[]? tags)
    {
        var entry = string.IsNullOrEmpty(locKey)
            ? null
            : Array.Find(data, x => string.Equals(x.key, locKey, StringComparison.InvariantCultureIgnoreCase));
        return entry?.Get(language, tags) ?? $"?{locKey}?";
    }

    public string Get(LocLanguage language, EntityLocType t, params TagReplacement[]? tags) => Get(language, t.name, tags);

    protected override void Fields(FieldStream f)
    {
        key = f.Text(key);
        data = f.Array(data) ?? [];
    }

    private static string Text(long id) => id.ToString(CultureInfo.InvariantCulture);
}
