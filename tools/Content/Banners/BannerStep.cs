using System.Collections.Concurrent;
using ContentTool.Building;
using ContentTool.Models;
using ContentTool.Models.Definitions;
using SceneEngine.Models;
using SkiaSharp;

namespace ContentTool.Banners;

/// <summary>
/// Paints the large pictures of windows from <c>content/pictures</c>: <c>picture News/NewsArena size 976 328</c> begins one, the lines
/// after it paint it from back to front. <c>scene NAME</c> begins lines that several pictures share: "on NAME"; <c>icon NAME</c> begins a square
/// picture that becomes one file with all sizes of a program's icon.
/// </summary>
public sealed class BannerStep : IContentStep
{
    private const int Recipe = 1;
    private const string Folder = "pictures";
    private const string Picture = "picture";
    private const string Scene = "scene";
    private const string Icon = "icon";

    private static readonly int[] IconSizes = [256, 128, 64, 48, 32, 16];

    public string Name => Folder;

    public IReadOnlyList<string> Sources => [Folder, .. DefinitionFolder.All];

    public void Build(BuildContext context)
    {
        var files = DefinitionFolder.All.SelectMany(x => context.Files(x, "*.txt"))
            .Select(x => (Text: File.ReadAllText(x), File: x)).Select(x => (x.Text, Definition: DefinitionReader.Read(x.File, x.Text)))
            .ToDictionary(x => x.Definition.Name, StringComparer.Ordinal);
        var models = new ConcurrentDictionary<string, Lazy<ModelData>>(StringComparer.Ordinal);
        (ModelDefinition Definition, ModelData Model) Find(string name) => files.TryGetValue(name, out var found)
            ? (found.Definition, models.GetOrAdd(name, _ => new Lazy<ModelData>(() => ModelBuilder.Build(found.Definition))).Value)
            : throw new FormatException($"there is no model '{name}'");

        Banner[] blocks = [.. context.Files(Folder, "*.txt").SelectMany(file => Split(file, File.ReadAllLines(file)))];
        var scenes = blocks.Where(x => x.Head.Kind == Scene).ToDictionary(x => x.Head.Subject, StringComparer.Ordinal);
        Parallel.ForEach(blocks.Where(x => x.Head.Kind != Scene), new ParallelOptions { MaxDegreeOfParallelism = 4 }, picture =>
        {
            string scene = picture.Lines[0].Split(" on ").Skip(1).FirstOrDefault()?.Trim() ?? "";
            Banner[] layers = scene.Length == 0 ? [picture] : scenes.TryGetValue(scene, out var behind) ? [behind, picture]
                : throw new FormatException($"{picture.File}({picture.FirstLine}): there is no scene '{scene}'");
            string[] lines = [.. layers.SelectMany(x => x.Lines)];

            // What its models look like is a part of the picture.
            string used =
                string.Concat(files.Where(x => lines.Any(line => line.Contains(x.Key, StringComparison.Ordinal))).Select(x =>
                x.Value.Text));
            string key = $"picture {Recipe}\n{string.Join('\n', lines)}\n{used}";
            if (picture.Head.Kind == Icon)
                context.Write($"{picture.Head.Subject}.ico", context.Keep(key, () => IconFile.Write([.. IconSizes.Select(x => (x, Paint([x, x], layers, Find)))])));
            else
                context.Write($"{picture.Head.Subject}.png", context.Keep(key, () => Paint(picture.Size, layers, Find)));
        });
    }

    private static IEnumerable<Banner> Split(string file, string[] lines)
    {
        static bool Begins(string line) => new[] { Picture, Scene, Icon }.Any(x => line.StartsWith(x, StringComparison.Ordinal));
        for (int i = 0; i < lines.Length; i++)
        {
            if (!Begins(lines[i]))
                continue;
            int end = Array.FindIndex(lines, i + 1, Begins);
            yield return new Banner(file, i + 1, lines[i..(end < 0 ? lines.Length : end)]);
        }
    }

    private static byte[] Paint(float[] size, Banner[] layers, Func<string, (ModelDefinition, ModelData)> find)
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)size[0], (int)size[1]));
        var painter = new BannerPainter(surface.Canvas, size[0], size[1], find);
        foreach (var layer in layers)
            DefinitionLine.ReadAll(layer.File, layer.Lines.Skip(1), painter.Paint, layer.FirstLine + 1);

        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    private sealed record Banner(string File, int FirstLine, string[] Lines)
    {
        public DefinitionLine Head { get; } = DefinitionLine.Parse(Lines[0])!;

        public float[] Size => Head.Has("size") && Head.Numbers("size") is { Length: 2 } size
            ? size : throw new FormatException($"{File}({FirstLine}): 'size' needs two numbers: {Lines[0]}");
    }
}
