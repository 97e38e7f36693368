/*
 * Builds all arenas in parallel and writes one scenery file for each. The arenas share the plants,
 * which are shaped from their own files when a builder first asks for them by name. Each arena has
 * its own ArenaBuilder, so the plant dictionary is the only thing filled from several threads.
 */
using System.Collections.Concurrent;
using ContentTool.Arenas.Building;
using ContentTool.Building;
using ContentTool.Models;
using ContentTool.Models.Definitions;
using ContentTool.Models.Meshing;

namespace ContentTool.Arenas;

/// <summary>
/// Every description in <c>content/arenas</c> becomes <c>Arenas/NAME.scenery</c>; what grows there is shaped in <c>content/scenery</c>.
/// </summary>
public sealed class ArenaStep : IContentStep
{
    /// <summary>
    /// Part of every arena's key, so a new number changes all keys even when no text has changed.
    /// </summary>
    private const int Recipe = 4;
    private const string Folder = "arenas";
    private const string PlantFolder = "scenery";

    /// <summary>For a tree four units high.</summary>
    private const float FlatEnough = 0.03f;

    public string Name => Folder;

    public IReadOnlyList<string> Sources => [Folder, PlantFolder];

    public void Build(BuildContext context)
    {
        var plantFiles = context.Files(PlantFolder, "*.txt").ToDictionary(x => Path.GetFileNameWithoutExtension(x), StringComparer.Ordinal);
        string plantText = string.Concat(plantFiles.Values.Select(File.ReadAllText));
        var plants = new ConcurrentDictionary<string, Lazy<IReadOnlyList<PlantPart>>>(StringComparer.Ordinal);
        // Threads may race to add a name, but one Lazy wins and shapes the plant once while the
        // others wait for it.
        IReadOnlyList<PlantPart> Plant(string name) => plants.GetOrAdd(name, x => new Lazy<IReadOnlyList<PlantPart>>(
            () => plantFiles.TryGetValue(x, out string? file) ? Shape(file)
            : throw new FormatException($"there is neither a builder nor a plant '{x}'"))).Value;

        Parallel.ForEach(context.Files(Folder, "*.txt"), file =>
        {
            string text = File.ReadAllText(file);
            // The key holds the text of all plants, so an edit to one plant changes the key of
            // every arena, whether it grows there or not.
            byte[] bytes = context.Keep($"arena {Recipe}\n{text}\n{plantText}", () => ArenaBuilder.Build(file, text, Plant).ToBytes());
            context.Write($"Arenas/{Path.GetFileNameWithoutExtension(file)}.scenery", bytes);
        });
    }

    private static List<PlantPart> Shape(string file)
    {
        var definition = DefinitionReader.Read(file, File.ReadAllText(file));
        return [.. definition.Parts.Select(part =>
        {
            var surface = SurfaceNets.Build(part);
            bool isFoliage = part.Name == "leaves";
            var mesh = SceneryMesh.Simplified(
                [.. surface.Positions.Select(GameSpace.Convert)], [.. surface.Normals.Select(GameSpace.Convert)],
                Painter.Paint(part, surface),
                Creases.Shade(definition, part, surface), surface.Triangles, FlatEnough);
            // Both meshes come from the simplified one. With a cell of 0.1, leaves are merged at
            // 0.14 near and 0.26 far; other parts stay as they are near and are merged at 0.14
            // far.
            return new PlantPart(isFoliage ? mesh.Coarser(part.Cell * 1.4f) : mesh, mesh.Coarser(part.Cell * (isFoliage ? 2.6f : 1.4f)),
                part.Colours, isFoliage || part.Name is "cap" or "cloud", isFoliage, part.Glows);
        })];
    }
}
