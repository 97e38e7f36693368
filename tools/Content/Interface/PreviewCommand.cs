using System.Globalization;
using System.Xml.Linq;
using ContentTool.Building;
using LibCore.Running;
using LibCore.Serialization;
using OrvikClient.Data;
using OrvikClient.UI.Controls;
using RuvAzor.Data;
using RuvAzor.Host;
using SceneEngine;
using SkiaSharp;

namespace ContentTool.Interface;

/// <summary>
/// <c>preview NAME [--lang de] [--size 1080x1920] [--out FILE.png]</c>, from the folder that holds <c>content/</c>: draws a template with what
/// stands in its <c>&lt;sample&gt;</c>: <c>&lt;set name="value"/&gt;</c> for things in it, <c>&lt;in name="rows"&gt;</c> for more inside them,
/// <c>&lt;under&gt;</c> for what lies behind.
/// </summary>
public sealed class PreviewCommand : IContentCommand
{
    private const int Frames = 3;

    /// <summary>Everything else fills the screen, as the game makes it do.</summary>
    private const string PartsFolder = "Parts/";

    public string Name => "preview";

    public string Help => "NAME [--lang de] [--size 1080x1920] [--out FILE.png]: draws a template of the interface";

    public int Run(IReadOnlyList<string> arguments)
    {
        if (Options.Read(arguments) is not { } options)
        {
            Console.Error.WriteLine("usage: preview NAME [--lang de] [--size 1080x1920] [--out FILE.png]");
            return 2;
        }

        string resources = Path.Combine("content", "bin", "resources");
        if (new BuildCommand().Run(["content", resources, Path.Combine("content", "obj", "kept")]) is not 0 and var status)
            return status;

        using var engine = new Engine(new Resources(resources), new Preferences()) { DataFolder = Path.Combine("content", "obj", "preview") };
        engine.Screen.Resize(options.Width, options.Height, 160);
        Localizer.Init(engine.Resources.Load<byte[]>("_localization"), forceReload: true);
        Localizer.SetLanguage(options.Language);
        engine.Interface.FindText = key => Localizer.Get(new LocKey(key));
        engine.Resources.Load<GlobalSettings>(nameof(GlobalSettings))!.Instantiate();
        FastSerializer.Init(force: false);
        Server.Create(GlobalSettings.S.SystemDataProvider, connection: null!);
        for (var loading = GlobalSettings.S.CreateLocalDBAsync(); !loading.IsCompleted;)
            MainThread.Current.Pump();
        engine.Resources.Load<UIGlobals>(nameof(UIGlobals))!.Instantiate();
        if (!Show(engine, options.Template))
            return 1;
        for (int i = 0; i < Frames; i++)
            engine.Step(1 / 60f);

        using var surface = SKSurface.Create(new SKImageInfo(options.Width, options.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Clear(new SKColor(0xff6f9a58));
        engine.Interface.Paint(surface.Canvas);
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        LibCore.Files.SafeFile.Write(options.File, data.ToArray());
        Console.WriteLine(options.File);
        return 0;
    }

    private static bool Show(Engine engine, string name)
    {
        string? found = engine.Resources.Has<SceneObject>(name) ? name : engine.Resources.NamesEndingWith(name).FirstOrDefault();
        if (found == null || engine.Resources.Load<SceneObject>(found) == null)
        {
            Console.Error.WriteLine($"there is no template '{name}' that can be shown");
            return false;
        }

        var canvas = SceneObject.NewRect("canvas");
        canvas.AddComponent<Canvas>();
        var sample = FindSource(engine, found).Element("sample");
        foreach (var behind in sample?.Elements("under").Elements() ?? [])
            Read(behind).Instantiate(canvas.Node);

        // An element of the template's own name takes the sample's values for the things inside it.
        var shown = new XElement(found[(found.LastIndexOf('/') + 1)..], sample?.Elements("set").Attributes());
        var made = Read(shown).Instantiate(canvas.Node);
        if (!found.StartsWith(PartsFolder, StringComparison.Ordinal) && made.Node is RectNode rect)
            rect.Fill();
        foreach (var rows in sample?.Elements("in") ?? [])
        {
            var place = made.GetComponentsInChildren<Node>(includeInactive: true).First(x => x.Owner.Name == rows.Attribute("name")?.Value);
            foreach (var row in rows.Elements())
                Read(row).Instantiate(place);
        }

        return true;

        SceneObject Read(XElement element) => new TemplateReader(engine.Resources).Read(element.ToString(), $"sample of {found}");
    }

    private static XElement FindSource(Engine engine, string name)
    {
        var root = engine.Resources.Load<XDocument>(name)!.Root!;
        return root.Name != "Template"
            ? root
            : engine.Resources.Load<XDocument>(root.Attribute("in")!.Value)!.Root!.Elements().First(x => x.Attribute("template")?.Value == root.Attribute("name")!.Value);
    }

    private sealed record Options(string Template)
    {
        private const int Largest = 8192;

        public LocLanguage Language { get; private init; } = LocLanguage.EN;

        public int Width { get; private init; } = 1080;

        public int Height { get; private init; } = 1920;

        public string File { get; private init; } = Template[(Template.LastIndexOf('/') + 1)..] + ".png";

        /// <returns>None when the words make no sense.</returns>
        public static Options? Read(IReadOnlyList<string> words) => words.Count % 2 == 0 ? null
            : words.Skip(1).Chunk(2).Aggregate<string[], Options?>(new Options(words[0]), (options, x) => options?.With(x[0], x[1]));

        private Options? With(string name, string value) => name switch
        {
            "--lang" when Enum.TryParse(value, ignoreCase: true, out LocLanguage language) && Enum.IsDefined(language) => this with { Language = language },
            "--size" when value.Split('x') is [var width, var height] && Pixels(width) is { } x && Pixels(height) is { } y => this with { Width = x, Height = y },
            "--out" => this with { File = value },
            _ => null,
        };

        private static int? Pixels(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out int pixels) && pixels is > 0 and <= Largest ? pixels : null;
    }
}
