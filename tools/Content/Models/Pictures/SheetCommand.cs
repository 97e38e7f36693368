/*
 * Draws chosen models into one PNG, to be looked at rather than put in the game. Run reads the
 * definitions, keeps those that match, builds their models and lets DrawOne or DrawPortraits lay
 * out the sheet. Both describe their tiles to Tile as a function of the index, and Tile draws them
 * in parallel before it joins them.
 */
using System.Diagnostics;
using ContentTool.Models.Definitions;
using SceneEngine.Models;
using SkiaSharp;

namespace ContentTool.Models.Pictures;

/// <summary>
/// <c>sheet NAME FILE.png</c>, from the folder that holds <c>content/</c>. One model: four views and a strip of every clip.
/// Several names, with commas, or a folder of resources ("Monsters"): one portrait each.
/// </summary>
public sealed class SheetCommand : IContentCommand
{
    private const int Columns = 6;
    private const int PortraitSize = 320;
    /// <summary>
    /// Also sets the size of the four views: 224 * 8 / 4 = 448, so that four views are as wide as
    /// eight frames, 1792 pixels.
    /// </summary>
    private const int StripSize = 224;
    private const int StripFrames = 8;

    public string Name => "sheet";

    public string Help => "NAME FILE.png: draws a model's views and clips, or several portraits";

    /// <summary>
    /// Returns 0 when the sheet is written, 1 when no definition matches and 2 for a wrong number
    /// of arguments.
    /// </summary>
    public int Run(IReadOnlyList<string> arguments)
    {
        if (arguments.Count != 2)
        {
            Console.Error.WriteLine("usage: sheet NAME FILE.png");
            return 2;
        }

        string[] names = arguments[0].Split(',');
        // A name is known only once its file is read, so every definition is read before the
        // choice. "A/B" is found by "A/B", "A" or "B", with case mattering. The sheet follows the
        // order of folders and files, not that of the names given.
        ModelDefinition[] definitions = [.. from folder in DefinitionFolder.All
                                            from file in Directory.EnumerateFiles(Path.Combine("content", folder), "*.txt").Order(StringComparer.Ordinal)
                                            let definition = DefinitionReader.Read(file, File.ReadAllText(file))
                                            where names.Contains(definition.Name) || definition.Name.Split('/').Intersect(names).Any()
                                            select definition];
        if (definitions.Length == 0)
        {
            Console.Error.WriteLine($"no model '{arguments[0]}'");
            return 1;
        }

        var models = new ModelData[definitions.Length];
        // Each turn writes only its own slot, so models and definitions keep the same index; the
        // printed lines may come in any order.
        Parallel.For(0, models.Length, new ParallelOptions { MaxDegreeOfParallelism = 4 }, i =>
        {
            var watch = Stopwatch.StartNew();
            models[i] = ModelBuilder.Build(definitions[i]);
            // Triangles holds three indices for each triangle. ToBytes runs before the watch is
            // read, so the time includes it.
            Console.WriteLine($"{definitions[i].Name}: {models[i].Body.Triangles.Length / 3} triangles, {models[i].Body.FarTriangles.Length / 3} from far, {models[i].ToBytes().Length / 1024} KB, {watch.ElapsedMilliseconds} ms");
        });
        // What counts is how many definitions were found, not how many names were given: a folder
        // with a single model gets the full sheet.
        using var sheet = definitions.Length == 1 ? DrawOne(definitions[0], models[0]) : DrawPortraits(definitions, models);
        using var data = sheet.Encode(SKEncodedImageFormat.Png, 100);
        LibCore.Files.SafeFile.Write(arguments[1], data.AsSpan());
        return 0;
    }

    private static SKBitmap DrawPortraits(ModelDefinition[] definitions, ModelData[] models)
    {
        // Rows are rounded up: 14 models give 6 columns and (14 + 5) / 6 = 3 rows, and the last 4
        // of the 18 tiles are null and stay white.
        int columns = Math.Min(Columns, models.Length);
        return Tile(columns, (models.Length + columns - 1) / columns, PortraitSize, i =>
            i < models.Length ? Portrayer.Draw(models[i], definitions[i].Portrait, PortraitSize, background: true) : null);
    }

    private static SKBitmap DrawOne(ModelDefinition definition, ModelData model)
    {
        var portrait = definition.Portrait;
        // The first view keeps the portrait's own yaw; the others replace it but keep the rest of
        // the portrait.
        using var views = Tile(4, 1, StripSize * StripFrames / 4, i => Portrayer.Draw(
            model, portrait with { Yaw = new[] { portrait.Yaw, 0, 90, 180 }[i] }, StripSize * StripFrames / 4, background: true));
        // One row for each clip. Dividing by 7 puts the first frame at the start and the eighth at
        // the very end: tile 19 is frame 3 of the third clip, at 3/7 of its length.
        using var clips = Tile(StripFrames, model.Clips.Length, StripSize, i =>
        {
            var clip = model.Clips[i / StripFrames];
            return Portrayer.DrawMoment(model, portrait, clip, clip.Length * (i % StripFrames) / (StripFrames - 1), StripSize);
        });
        var sheet = new SKBitmap(clips.Width, views.Height + clips.Height);
        using var canvas = new SKCanvas(sheet);
        canvas.DrawBitmap(views, 0, 0, SKSamplingOptions.Default);
        canvas.DrawBitmap(clips, 0, views.Height, SKSamplingOptions.Default);
        return sheet;
    }

    /// <summary>
    /// The draw function is called from up to four threads at once, so it must not change shared
    /// state. Only the joining happens on one thread, since all tiles go to the same canvas. Each
    /// tile is disposed once it is copied; the sheet belongs to the caller.
    /// </summary>
    private static SKBitmap Tile(int columns, int rows, int size, Func<int, SKBitmap?> draw)
    {
        var tiles = new SKBitmap?[columns * rows];
        Parallel.For(0, tiles.Length, new ParallelOptions { MaxDegreeOfParallelism = 4 }, i => tiles[i] = draw(i));
        var sheet = new SKBitmap(columns * size, rows * size);
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(SKColors.White);
        for (int i = 0; i < tiles.Length; i++)
        {
            using var tile = tiles[i];
            // With 6 columns of 320 pixels, tile 7 lands at 320, 320.
            if (tile != null)
                canvas.DrawBitmap(tile, i % columns * size, i / columns * size, SKSamplingOptions.Default);
        }

        return sheet;
    }
}
