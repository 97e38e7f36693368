using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using RuvAzor.Data;

namespace ContentTool.Texts;

/// <summary>
/// The authored texts: <c>{"key": {"en": …}}</c> for the interface, <c>{"#Creatures#1": {"Name": {"en": …}}}</c> for the game data.
/// </summary>
public sealed class AuthoredTexts
{
    public const string Folder = "localization";

    private static readonly string[] Languages = [.. Enum.GetValues<LocLanguage>().Select(x => x.ToString().ToLowerInvariant())];

    public AuthoredTexts(string contentFolder) => All =
    [
        .. from path in Directory.EnumerateFiles(Path.Combine(contentFolder, Folder), "*.json").Order(StringComparer.Ordinal)
           from text in Read(path)
           select text,
    ];

    public IReadOnlyList<AuthoredText> All { get; }

    /// <summary>The texts as the game loads them.</summary>
    public LocDataStorage ToStorage() => new()
    {
        SimpleKeys = [.. All.Where(x => x.Entity == null).Select(ToEntry)],
        Entities =
        [
            .. from text in All
               where text.Entity != null
               group text by text.Entity into entity
               select new EntityLocEntry { key = entity.Key, data = [.. entity.Select(ToEntry)] },
        ],
    };

    private static LocEntry ToEntry(AuthoredText text) => new() { key = text.Key, data = new TranslationData { text = text.Translations } };

    private static IEnumerable<AuthoredText> Read(string path)
    {
        var settings = new JsonLoadSettings { DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error };
        using var reader = new JsonTextReader(File.OpenText(path));
        foreach (var item in JObject.Load(reader, settings).Properties())
        {
            if (!item.Name.StartsWith('#'))
                yield return ToText(path, null, item);
            else
            {
                foreach (var attribute in ((JObject)item.Value).Properties())
                    yield return ToText(path, item.Name, attribute);
            }
        }
    }

    private static AuthoredText ToText(string path, string? entity, JProperty text) => new(
        Path.GetFileName(path),
        ((IJsonLineInfo)text).LineNumber,
        entity,
        text.Name,
        [.. Languages.Select(x => (string?)text.Value[x] ?? "")]);
}
