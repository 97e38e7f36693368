using System.Xml.Linq;
using SceneEngine.Models;

namespace SceneEngine;

/// <summary>How files of one ending become objects of one class.</summary>
public sealed class ResourceReader
{
    /// <summary>For classes that any file can be read as.</summary>
    public const string AnyEnding = "*";

    private static readonly Lock Guard = new();
    private static readonly Dictionary<Type, List<ResourceReader>> ByClass = [];

    private readonly Func<ResourceFile, Type, object> read;

    static ResourceReader()
    {
        Add(AnyEnding, x => x.Bytes);
        Add(AnyEnding, x => x.Text);
        Add(".xml", x => TemplateReader.Parse(x.Text, x.Name));
        Add(".xml", x => new TemplateReader(x.Resources).Read(x.Load<XDocument>(x.Name), x.Name));
        Add(".model", x => ModelData.FromBytes(x.Bytes));
        Add(".scenery", x => SceneryData.FromBytes(x.Bytes));
        Add(".xml", x => new ThemeReader(x).Read());
        Add(".ttf", x => FontFace.FromFile(x.Name, x.Bytes));
        Add(".ogg", x => new AudioClip(x.Name, x.Bytes));
        foreach (string ending in new[] { ".png", ".webp", ".jpg" })
            Add(ending, x => Texture.FromImage(x.Name, () => x.Bytes));
        foreach (string ending in new[] { ".png", ".webp", ".jpg" })
            Add(ending, x => new Sprite(Texture.FromImage(x.Name, () => x.Bytes)));
    }

    private ResourceReader(string ending, Func<ResourceFile, Type, object> read)
    {
        Ending = ending;
        this.read = read;
    }

    public string Ending { get; }

    /// <summary>Teaches all catalogues another kind of file. <paramref name="read"/> may run on any thread.</summary>
    public static void Add<T>(string ending, Func<ResourceFile, T> read)
        where T : class
    {
        lock (Guard)
        {
            if (!ByClass.TryGetValue(typeof(T), out var readers))
                ByClass[typeof(T)] = readers = [];
            readers.Add(new ResourceReader(ending, (file, _) => read(file)));
        }
    }

    internal static ResourceReader[] For(Type type)
    {
        lock (Guard)
            return ByClass.TryGetValue(type, out var readers) ? [.. readers] : [Settings];
    }

    internal object Read(ResourceFile file, Type type) => read(file, type);

    /// <summary>Everything else is a class of settings, written as JSON.</summary>
    private static readonly ResourceReader Settings = new(".json", (file, type) => SettingsReader.Read(file, type));
}
