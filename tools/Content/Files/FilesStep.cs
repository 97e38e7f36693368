using System.Xml;
using ContentTool.Building;
using Newtonsoft.Json;
using OrvikClient.App;
using OrvikClient.Logic;
using OrvikClient.Platform;
using SceneEngine;

namespace ContentTool.Files;

/// <summary>Hands on texts and settings that the game reads as they are, named by their path below <c>content/files</c>.</summary>
public sealed class FilesStep : IContentStep
{
    private const string Folder = "files";

    /// <summary>What the game would do without when it can't be read: with other settings than were meant.</summary>
    private static readonly Dictionary<string, Action<string>> Readers = new(StringComparer.Ordinal)
    {
        [GlobalVersionController.FILE_NAME] = ReadVersion,
        [BuildConfigManager.FILE_NAME] = ReadBuildConfig,
        ["product.json"] = Read<Product>,
        ["clientSettings.json"] = Read<ClientSettingsData>,
        ["testStore.json"] = Read<TestStorePrices>,
    };

    public string Name => Folder;

    public IReadOnlyList<string> Sources => [Folder];

    public void Build(BuildContext context)
    {
        foreach (string file in context.Files(Folder, "*"))
        {
            string name = Path.GetRelativePath(Path.Combine(context.ContentFolder, Folder), file).Replace('\\', '/');
            if (Readers.TryGetValue(name, out var read))
                AuthoredFile.Read($"{Folder}/{name}", () => read(File.ReadAllText(file)));
            context.Write(name, File.ReadAllBytes(file));
        }
    }

    private static void Read<T>(string text)
    {
        if (JsonConvert.DeserializeObject<T>(text, new JsonSerializerSettings { MissingMemberHandling = MissingMemberHandling.Error }) == null)
            throw new FormatException("it is empty");
    }

    private static void ReadVersion(string text)
    {
        var document = ReadXml(text);
        new GameVersion().Load(document);
        ExpectNames(document.DocumentElement!, [nameof(GameVersion.major), nameof(GameVersion.minor)]);
    }

    private static void ReadBuildConfig(string text)
    {
        XmlDocument document = ReadXml(text), complete = ReadXml(text);
        new BuildConfig(document).Save(complete);
        ExpectNames(document.DocumentElement!, [complete.DocumentElement!.FirstChild!.Name]);
        ExpectNames(document.DocumentElement!.FirstChild!, [.. complete.DocumentElement.FirstChild.ChildNodes.Cast<XmlNode>().Select(x => x.Name)]);
    }

    private static XmlDocument ReadXml(string text)
    {
        var document = new XmlDocument();
        document.LoadXml(text);
        return document;
    }

    private static void ExpectNames(XmlNode parent, string[] names)
    {
        string[] found = [.. parent.ChildNodes.OfType<XmlElement>().Select(x => x.Name)];
        if (found.Except(names).FirstOrDefault() is { } unknown)
            throw new FormatException($"nothing is called '{unknown}'{Suggestion.For(unknown, names)}");
        if (names.Except(found).FirstOrDefault() is { } missing)
            throw new FormatException($"'{missing}' is missing");
    }
}
