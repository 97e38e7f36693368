using ContentTool.Building;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using RuvAzor.Data;

namespace ContentTool.Texts;

/// <summary>
/// The authored texts: <c>{"key": {"en": …}}</c> for the interface, <c>{"#Creatures#1": {"Name": {"en": …}}}</c> for the game data.
/// A record may take the texts of another one: <c>{"#ShopItems#60101": "#Resources#ExplosionBomb"}</c>.
/// </summary>
public sealed class AuthoredTexts
{
    public const string Folder = "localization";

    private static readonly string[] Languages = [.. Enum.GetValues<LocLanguage>().Select(x => x.ToString().ToLowerInvariant())];

    private readonly ILookup<(string? Entity, string Key), AuthoredText> byKey;

    public AuthoredTexts(string contentFolder)
    {
        var files = Directory.EnumerateFiles(Path.Combine(contentFolder, Folder), "*.json").Order(StringComparer.Ordinal)
            .Select(x => (Path: x, Items: AuthoredFile.Read($"{Folder}/{Path.GetFileName(x)}", () => Load(x)))).ToArray();
        AuthoredText[] own = [.. from file in files from item in file.Items from text in Read(file.Path, item) select text];
        var byEntity = own.ToLookup(x => x.Entity);
        All =
        [
            .. own,
            .. from file in files
               from item in file.Items
               where item.Value.Type == JTokenType.String
               from text in byEntity[(string?)item.Value]
               select text with { Entity = item.Name },
        ];
        byKey = All.ToLookup(x => (x.Entity, x.Key));
    }

    public IReadOnlyList<AuthoredText> All { get; }

    public bool Contains(string? entity, string key) => byKey.Contains((entity, key));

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

    private static IReadOnlyList<JProperty> Load(string path)
    {
        using var reader = new JsonTextReader(File.OpenText(path));
        return [.. JObject.Load(reader, new JsonLoadSettings { DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error }).Properties()];
    }

    private static IEnumerable<AuthoredText> Read(string path, JProperty item) => item switch
    {
        { Value: not JObject } => [],
        { Name: ['#', ..] } => ((JObject)item.Value).Properties().Select(x => ToText(path, item.Name, x)),
        _ => [ToText(path, null, item)],
    };

    private static AuthoredText ToText(string path, string? entity, JProperty text) => new(
        Path.GetFileName(path),
        ((IJsonLineInfo)text).LineNumber,
        entity,
        text.Name,
        [.. Languages.Select(x => (string?)text.Value[x] ?? "")]);
}
